import type { Page } from '@playwright/test';

import { skuOf } from '../backend/data/products';
import { findCustomer } from '../backend/shop/customers';
import { advanceOrder } from '../backend/shop/orders/afterSales';
import { buy } from '../backend/testing';
import { openAsReturningCustomer } from './customer';
import { button, scrollTo } from './page';
import { expect, type Backend, test } from './fixtures';

const cushion = skuOf('cushion', 'teal');

/** An order that has arrived, the only one of this customer. */
const by = 'noor@example.com';
function receive({ shop }: Backend) {
  // Nothing else is to be asked of them.
  findCustomer(shop, by)!.mobiles.ae = '501112233';
  const { reference } = buy(shop, { customer: by, items: { [cushion]: 1 } });
  for (let station = 0; station < 3; station += 1) advanceOrder(shop, reference);
}

async function rateDelivery(page: Page) {
  const sheet = page.getByRole('dialog', { name: 'Rate your experience' });
  await sheet.getByRole('radio', { name: '5 of 5 stars' }).click();
  await sheet.getByRole('checkbox', { name: 'Packaging' }).click();
  await sheet.getByRole('button', { name: 'SUBMIT' }).click();
  return sheet;
}

test('who comes back is asked about the order that has arrived, and reviews it with a photo', async ({
  page,
  backend,
}) => {
  receive(backend);
  await page.addInitScript(() => localStorage.removeItem('DELIVERY_REVIEW'));
  await openAsReturningCustomer(page, backend, '/', { customer: by });

  const sheet = await rateDelivery(page);
  await sheet.getByRole('button', { name: /^Do you want to rate products individually/ }).click();
  await sheet.getByRole('radio', { name: '4 of 5 stars' }).click();
  await sheet.getByPlaceholder('Title').fill('Softer than it looks');
  await sheet.getByRole('button', { name: 'Upload your images' }).click();
  const choosing = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Choose Photo' }).click();
  const photo = { name: 'sofa.png', mimeType: 'image/png', buffer: await page.screenshot() };
  await (await choosing).setFiles(photo);
  await expect(sheet.getByRole('img', { name: 'sofa.jpg' })).toBeVisible();
  await sheet.getByRole('button', { name: 'SUBMIT' }).click();
  await expect(sheet).toBeHidden();

  await page.goto(`/shop/product?productId=${cushion}`);
  await expect(page.getByText('Softer than it looks').first()).toBeVisible();
});

test('a delivery far down the history is rated there, and not asked about again', async ({
  page,
  backend,
}) => {
  await openAsReturningCustomer(page, backend, '/shop/orders');
  const order = page.getByText('#AE100002');
  await scrollTo(page, page.getByText('#AE100001'));
  const reviews = button(page, /^Review delivery/);
  const awaited = await reviews.count();
  await reviews.nth(awaited - 2).click();
  backend.faults.set({ service: 'orders', operation: 'delivery-rating', kind: 'lost', times: 1 });
  const sheet = await rateDelivery(page);
  await expect(sheet).toBeHidden();
  await expect(reviews).toHaveCount(awaited - 1);
  await expect(order).toBeInViewport();
});
