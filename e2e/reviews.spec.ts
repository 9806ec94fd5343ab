import type { Page } from '@playwright/test';

import { skuOf } from '../backend/data/products';
import { findCustomer } from '../backend/shop/customers';
import { advanceOrder } from '../backend/shop/orders/afterSales';
import { buy } from '../backend/testing';
import { openAsReturningCustomer } from './customer';
import { button, scrollTo } from './page';
import { expect, type Backend, test } from './fixtures';

const cushion = skuOf('cushion', 'teal');

const customer = 'noor@example.com';
function createDeliveredOrder({ shop }: Backend) {
  // Prevents the prompt for a missing mobile number.
  findCustomer(shop, customer)!.mobiles.ae = '501112233';
  const { reference } = buy(shop, { customer, items: { [cushion]: 1 } });
  for (let step = 0; step < 3; step += 1) advanceOrder(shop, reference);
}

async function rateDelivery(page: Page) {
  const sheet = page.getByRole('dialog', { name: 'Rate your experience' });
  await sheet.getByRole('radio', { name: '5 out of 5 stars' }).click();
  await sheet.getByRole('checkbox', { name: 'Packaging' }).click();
  await sheet.getByRole('button', { name: 'SUBMIT' }).click();
  return sheet;
}

test('a returning customer is prompted to rate a delivered order, and reviews a product with a photo', async ({
  page,
  backend,
}) => {
  createDeliveredOrder(backend);
  await page.addInitScript(() => localStorage.removeItem('DELIVERY_REVIEW'));
  await openAsReturningCustomer(page, backend, '/', { customer });

  const sheet = await rateDelivery(page);
  await sheet.getByRole('button', { name: /^Do you want to rate products individually/ }).click();
  await sheet.getByRole('radio', { name: '4 out of 5 stars' }).click();
  await sheet.getByPlaceholder('Title').fill('Softer than it looks');
  await sheet.getByRole('button', { name: 'Upload your images' }).click();
  const fileChooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Choose Photo' }).click();
  const photo = { name: 'sofa.png', mimeType: 'image/png', buffer: await page.screenshot() };
  await (await fileChooser).setFiles(photo);
  await expect(sheet.getByRole('img', { name: 'sofa.jpg' })).toBeVisible();
  await sheet.getByRole('button', { name: 'SUBMIT' }).click();
  await expect(sheet).toBeHidden();

  await page.goto(`/shop/product?productId=${cushion}`);
  await expect(page.getByText('Softer than it looks').first()).toBeVisible();
});

test('a delivery rated in the order history isn’t offered for review again', async ({
  page,
  backend,
}) => {
  await openAsReturningCustomer(page, backend, '/shop/orders');
  const order = page.getByText('#AE100005');
  await scrollTo(page, page.getByText('#AE100004'));
  const reviews = button(page, /^Review delivery/);
  const initialCount = await reviews.count();
  await reviews.nth(initialCount - 2).click();
  const sheet = await rateDelivery(page);
  await expect(sheet).toBeHidden();
  await expect(reviews).toHaveCount(initialCount - 1);
  await expect(order).toBeInViewport();
});
