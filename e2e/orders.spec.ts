/*
 * Opens order details in two ways: from the order list after signing in, and through a direct link
 * that asks for sign-in first. The second test continues from the Google sign-in to the invoice,
 * which is first downloaded and then, when its request fails, opened in a new window.
 */
import { signIn } from './customer';
import { expect, test } from './fixtures';

test('the order details have the address, shipments and summary, also after a reload', async ({
  page,
}) => {
  await signIn(page);
  await page.getByRole('button', { name: 'Orders', exact: true }).click();
  await page.getByRole('button', { name: 'Order Details' }).first().click();
  await expect(page.getByText('Delivery address')).toBeVisible();
  await expect(page.getByText(/#Shipment 1 of/)).toBeVisible();
  await expect(page.getByText('Order summary')).toBeVisible();

  await page.reload();
  await expect(page.getByText('Delivery address')).toBeVisible();
});

test('a link to an order requires sign-in, which also works with Google', async ({ page }) => {
  await page.goto('/ae/en/orders/AE100005');
  await page.getByRole('button', { name: 'Sign in', exact: true }).click();
  const openProvider = async () => {
    // Starts waiting before the click, because a popup that opens earlier would be missed.
    const popup = page.waitForEvent('popup');
    await page.getByRole('button', { name: 'Google' }).click();
    return popup;
  };
  // Closing the provider's window without signing in must not block a second attempt.
  const closedPopup = await openProvider();
  await closedPopup.close();
  const provider = await openProvider();
  await provider.getByLabel('Email').fill('layla@example.com');
  await provider.getByLabel('First name').fill('Layla');
  await provider.getByLabel('Last name').fill('Haddad');
  await provider.getByRole('button', { name: 'Continue' }).click();
  await expect(page.getByText('Souk Handwoven Carpet, Ivory')).toBeVisible();
  await expect(page.getByText(/^Placed on \w+/)).toBeVisible();

  // As with the popup, the wait has to begin before the click that causes the download.
  const download = page.waitForEvent('download');
  await page.getByRole('button', { name: 'Download Invoice' }).click();
  expect((await download).suggestedFilename()).toMatch(/^Invoice\w+\.pdf$/);

  // The invoice’s host may not allow requests from other sites.
  await page.route('**/invoices/**', (route) => route.abort());
  // With the request aborted, the same button is expected to open the invoice's address instead of
  // downloading the file.
  const invoice = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Download Invoice' }).click();
  await expect(await invoice).toHaveURL(/\/orders\/invoices\//);
});
