import { signIn } from './customer';
import { expect, test } from './fixtures';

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

test('a link to an order asks who it belongs to, by an outside account as well', async ({
  page,
}) => {
  await page.goto('/ae/en/orders/AE100002');
  await page.getByRole('button', { name: 'Sign in', exact: true }).click();
  const opening = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Google' }).click();
  const provider = await opening;
  await provider.getByLabel('Email').fill('layla@example.com');
  await provider.getByLabel('First name').fill('Layla');
  await provider.getByLabel('Last name').fill('Haddad');
  await provider.getByRole('button', { name: 'Continue' }).click();
  await expect(page.getByText('Souk Handwoven Carpet, Ivory')).toBeVisible();
  await expect(page.getByText(/^Placed on \w+/)).toBeVisible();

  const download = page.waitForEvent('download');
  await page.getByRole('button', { name: 'Download Invoice' }).click();
  expect((await download).suggestedFilename()).toMatch(/^Invoice\w+\.pdf$/);
});
