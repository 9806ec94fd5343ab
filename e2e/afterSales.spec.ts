import { skuOf } from '../backend/data/products';
import { advanceOrder } from '../backend/shop/orders/afterSales';
import { buy } from '../backend/testing';
import { openAsReturningCustomer } from './customer';
import { expect, test } from './fixtures';

test.use({ isTranslated: true });

const customer = 'layla@example.com';

test('a shipment is rescheduled and cancelled', async ({ page, backend }) => {
  const { reference } = buy(backend.shop, {
    customer,
    items: { [skuOf('cushion', 'teal')]: 3 },
  });
  advanceOrder(backend.shop, reference);
  await openAsReturningCustomer(page, backend, `/shop/order?number=${reference}`);

  await page.getByRole('button', { name: 'Reschedule Delivery' }).click();
  const sheet = page.getByRole('dialog', { name: 'Shipment Details' });
  // There are no delivery slots on Sundays.
  await sheet
    .getByRole('radio', { name: /^(?!SUN)/ })
    .first()
    .click();
  await sheet.getByRole('radio', { name: /AM|PM/ }).first().click();
  await sheet.getByRole('button', { name: 'Reschedule', exact: true }).click();
  await expect(page.getByText('Shipment rescheduled successfully')).toBeVisible();
  await expect(page.getByText('Rescheduled on')).toBeVisible();

  await page.getByRole('button', { name: 'Need help?' }).click();
  await page.getByRole('button', { name: 'Item Cancellation' }).click();
  await page.getByRole('button', { name: 'YES PROCEED' }).click();
  await page.getByRole('button', { name: /^Reason for Cancellation/ }).click();
  await page.getByRole('radio', { name: 'No reason' }).click();
  await page.getByRole('button', { name: 'CONFIRM', exact: true }).click();
  await page.getByRole('button', { name: /^CANCEL/ }).click();
  await page.getByRole('button', { name: 'Confirm', exact: true }).click();
  await expect(page.getByText('Item cancelled successfully')).toBeVisible();

  await page.goBack();
  await expect(page.getByText('Cancellation requested')).toBeVisible();
});

test('a delivered item is returned with a photo, even if the response is lost', async ({
  page,
  backend,
}) => {
  const { reference } = buy(backend.shop, {
    customer,
    items: { [skuOf('cushion', 'teal')]: 3 },
  });
  for (let step = 0; step < 2; step += 1) advanceOrder(backend.shop, reference);
  await openAsReturningCustomer(page, backend, `/shop/order?number=${reference}`);
  await page.getByRole('button', { name: 'Yes, Received' }).click();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await expect(page.getByText('Delivery confirmed successfully')).toBeVisible();
  await page.getByRole('button', { name: 'Return Request' }).click();

  const choices = {
    'Reason for return': 'Wrong Size',
    'Item Condition': 'Opened',
    'Pickup time slot': /9 AM/,
    'Resolution mode': 'Wallet',
  };
  for (const [field, option] of Object.entries(choices)) {
    await page.getByRole('button', { name: field }).click();
    await page.getByRole('radio', { name: option, exact: true }).click();
    await page.getByRole('button', { name: 'CONFIRM', exact: true }).click();
  }
  const fileChooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Upload product images' }).click();
  const photo = { name: 'cushion.png', mimeType: 'image/png', buffer: await page.screenshot() };
  await (await fileChooser).setFiles(photo);
  await expect(page.getByRole('img', { name: 'cushion.jpg' })).toBeVisible();
  await page.getByPlaceholder('Comments').fill('Too small for the sofa');
  backend.faults.set({ service: 'orders', operation: 'return/create', kind: 'lost', times: 1 });
  await page.getByRole('button', { name: 'Submit', exact: true }).click();
  await expect(page.getByText('Your return request has been received')).toBeVisible();

  await page.goto('/shop/returns');
  await page
    .getByRole('button', { name: /Cushion/ })
    .first()
    .click();
  await expect(page.getByText('Return requested')).toBeVisible();
  await expect(page.locator('img[src*="/orders/photos/"]')).toBeVisible();
});
