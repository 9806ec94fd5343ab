import { skuOf } from '../backend/data/products';
import { cancelLine } from '../backend/shop/orders/afterSales';
import { buy } from '../backend/testing';
import { openAsReturningCustomer } from './customer';
import { button, scrollTo, title } from './page';
import { expect, test } from './fixtures';

test('the wallet shows the balance, past transactions and pending refunds', async ({
  page,
  backend,
}) => {
  await openAsReturningCustomer(page, backend, '/shop/account');
  await button(page, 'Wallet').click();
  await expect(page.getByText('Wallet Balance')).toBeVisible();
  await expect(page.getByText('AED 1,675.50')).toBeVisible();
  await scrollTo(page, page.getByText('Ref: WT100001'));

  // Cancelling a shipment creates a pending refund to the wallet.
  const order = buy(backend.shop, { items: { [skuOf('cushion', 'teal')]: 1 }, usesWallet: true });
  const [shipment] = order.shipments;
  const request = { reason: '', resolution: 'wallet' } as const;
  cancelLine(backend.shop, { order, shipment: shipment! }, shipment!.lines[0], request);
  await page.reload();
  await page.getByRole('tab', { name: 'Pending' }).click();
  await expect(page.getByText(`Refund ${order.reference}`)).toBeVisible();

  await page.goBack();
  await expect(title(page, 'Wallet')).toBeHidden();
});

test('a link opens the wallet in the selected country and language', async ({ page, backend }) => {
  await page.addInitScript(() => {
    localStorage.setItem('countryCode', 'bh');
    localStorage.setItem('LANGUAGE', 'ar');
  });
  await openAsReturningCustomer(page, backend, '/bh/ar/my-account/wallet');
  await expect(page.getByText('BHD 12.250').first()).toBeVisible();
  await expect(page.getByText('استرداد').first()).toBeVisible();
});
