import { signIn } from './customer';
import { expect, test } from './shop';

test('a customer signs in and finds an order with all that belongs to it', async ({ page }) => {
  await signIn(page);
  await page.getByRole('button', { name: 'My orders' }).click();
  await page.getByRole('button', { name: 'Order Details' }).first().click();
  await expect(page.getByText('Delivery address')).toBeVisible();
  await expect(page.getByText(/#Shipment 1 of/)).toBeVisible();
  await expect(page.getByText('Order summary')).toBeVisible();

  await page.reload();
  await expect(page.getByText('Delivery address')).toBeVisible();
});
