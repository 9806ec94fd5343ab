import { comeBack, identify, signIn } from './customer';
import { scrollTo } from './page';
import { expect, test } from './shop';

test('a customer signs in and finds an order with all that belongs to it', async ({ page }) => {
  await signIn(page);
  await page.getByRole('button', { name: 'Orders', exact: true }).click();
  await page.getByRole('button', { name: 'Order Details' }).first().click();
  await expect(page.getByText('Delivery address')).toBeVisible();
  await expect(page.getByText(/#Shipment 1 of/)).toBeVisible();
  await expect(page.getByText('Order summary')).toBeVisible();

  await page.reload();
  await expect(page.getByText('Delivery address')).toBeVisible();
});

test('the history goes on to the first order', async ({ page, shop }) => {
  await comeBack(page, shop, '/shop/orders');
  await expect(page.getByText('#AE100015')).toBeVisible();
  await scrollTo(page, page.getByText('#AE100001'));
});

test('a link to an order asks who it belongs to', async ({ page }) => {
  await page.goto('/ae/en/orders/AE100013');
  await page.getByRole('button', { name: 'Sign in', exact: true }).click();
  await identify(page);
  await expect(page.getByText('Rowan TV Unit, Oak')).toBeVisible();
});
