import { skuOf } from '../backend/data/products';
import { cancelLine } from '../backend/shop/orders/afterSales';
import { buy } from '../backend/testing';
import { openAsReturningCustomer } from './customer';
import { button, scrollTo, title } from './page';
import { expect, test } from './fixtures';

test('customers see what is in their wallet, all that became of it, and what is on its way', async ({
  page,
  backend,
}) => {
  await openAsReturningCustomer(page, backend, '/shop/account');
  await button(page, 'Wallet').click();
  await expect(page.getByText('Wallet Balance')).toBeVisible();
  await expect(page.getByText('AED 1,675.50')).toBeVisible();
  await scrollTo(page, page.getByText('Ref: WT100001'));

  // A parcel is called off meanwhile, and its money is to come into the wallet.
  const order = buy(backend.shop, { items: { [skuOf('cushion', 'teal')]: 1 }, usesWallet: true });
  const [shipment] = order.shipments;
  const wish = { reason: '', resolution: 'wallet' } as const;
  cancelLine(backend.shop, { order, shipment: shipment! }, shipment!.lines[0], wish);
  await page.reload();
  await page.getByRole('tab', { name: 'Pending' }).click();
  await expect(page.getByText(`Refund ${order.reference}`)).toBeVisible();

  await page.goBack();
  await expect(title(page, 'Wallet')).toBeHidden();
});

test('a link opens the wallet of the country, in the language of the app', async ({
  page,
  backend,
}) => {
  await page.addInitScript(() => {
    localStorage.setItem('countryCode', 'bh');
    localStorage.setItem('LANGUAGE', 'ar');
  });
  await openAsReturningCustomer(page, backend, '/bh/ar/my-account/wallet');
  await expect(page.getByText('BHD 12.250').first()).toBeVisible();
  await expect(page.getByText('استرداد').first()).toBeVisible();
});
