import { DEMO_PASSWORD } from '../backend/shop/demoCustomers';
import { expect, test } from './shop';

test('a customer signs in and finds an order with all that belongs to it', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: 'Me' }).click();
  await page.getByRole('button', { name: 'Sign in or sign up' }).click();
  await page.getByRole('textbox').fill('layla@example.com');
  await page.getByRole('button', { name: 'CONTINUE' }).click();
  await page.getByPlaceholder('Password').fill(DEMO_PASSWORD);
  await page.getByRole('button', { name: 'CONTINUE' }).click();

  await page.getByRole('button', { name: 'My orders' }).click();
  await page.getByRole('button', { name: 'Order Details' }).first().click();
  await expect(page.getByText('Layla Haddad')).toBeVisible();
  await expect(page.getByText(/#Shipment 1 of/)).toBeVisible();
  await expect(page.getByText('Order summary')).toBeVisible();

  await page.reload();
  await expect(page.getByText('Layla Haddad')).toBeVisible();
});
