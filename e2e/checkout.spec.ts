import { skuOf } from '../backend/data/products';
import { openAsReturningCustomer, signIn } from './customer';
import { expect, test } from './fixtures';

test('a customer orders with a coupon and a delivery time, and finds the order in the account', async ({
  page,
}) => {
  await signIn(page);
  await page.goto('/ae/en/furniture/living-room');
  await page.getByRole('button', { name: 'ADD TO CART: Noor Accent Armchair, Mustard' }).click();
  await page.getByRole('button', { name: 'GO TO CART' }).click();

  await page.getByRole('button', { name: 'Apply Offers & Coupons' }).click();
  await page.getByPlaceholder('Enter your Coupon Code').fill('WELCOME10');
  await page.getByRole('button', { name: 'CONFIRM', exact: true }).click();
  await expect(page.getByText('Mabrook')).toBeVisible();
  await expect(page.getByText('Mabrook')).toBeHidden();
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: 'CHECKOUT' }).click();

  const times = page.getByRole('dialog', { name: 'Choose Delivery Date & Time' });
  const afternoon = times.getByRole('radio', { name: '1 PM - 5 PM' });
  await afternoon.click();
  await expect(times.getByRole('button', { name: 'CONTINUE' })).toBeVisible();
  await times.getByRole('radio', { name: /\d/ }).nth(4).click();
  await expect(afternoon).not.toBeChecked();
  await afternoon.click();
  await times.getByRole('button', { name: 'CONTINUE' }).click();
  await page.reload();
  await page.getByRole('radio', { name: 'Cash on delivery' }).click();
  await expect(page.getByRole('radio', { name: 'Cash on delivery' })).toBeChecked();
  await expect(page.getByRole('button', { name: 'PLACE ORDER' })).toBeEnabled();
  const operations: unknown[] = [];
  page.on('request', (request) => {
    operations.push(/"operationName":"(\w+)"/.exec(request.postData() ?? '')?.[1]);
  });
  const total = page.getByText(/^AED [\d,.]+$/).last();
  const amount = await total.textContent();
  await page.getByRole('button', { name: 'PLACE ORDER' }).click();

  await expect(page.getByText('Your order has been placed')).toBeVisible();
  await expect(page.getByText(amount ?? '').last()).toBeVisible();
  await expect(page.getByText(/1:00\sPM\s- 5:00\sPM/)).toBeVisible();
  // It would create another cart.
  expect(operations).toContain('PLACE_ORDER');
  expect(operations).not.toContain('CALCULATE_SHIPMENTS');
  // The order has enabled the delivery review prompt again.
  await page.evaluate(() =>
    localStorage.setItem('DELIVERY_REVIEW', '{"isEnable":false,"count":0}'),
  );
  await page.reload();
  const number = /AE\d+/.exec((await page.getByText(/AE\d+/).first().textContent()) ?? '')?.[0];
  await page.getByRole('button', { name: 'CONTINUE SHOPPING' }).click();

  await page.getByRole('button', { name: 'Me', exact: true }).click();
  await page.getByRole('button', { name: 'Orders', exact: true }).click();
  await expect(page.getByText(`#${number}`, { exact: true })).toBeVisible();
});

test('if the place-order response is lost, the order is shown as pending and can’t be placed twice', async ({
  page,
  backend,
}) => {
  await openAsReturningCustomer(page, backend, '/shop/my-cart', {
    items: { [skuOf('armchair', 'mustard')]: 1 },
  });
  await page.getByRole('button', { name: 'CHECKOUT' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'SKIP', exact: true }).click();
  await page.getByRole('radio', { name: 'Cash on delivery' }).click();
  await expect(page.getByRole('button', { name: 'PLACE ORDER' })).toBeEnabled();

  backend.faults.set({ service: 'cart', operation: 'placeOrder', kind: 'lost', times: 1 });
  await page.getByRole('button', { name: 'PLACE ORDER' }).click();
  await expect(page.getByText('Your order is pending')).toBeVisible();
  await page.goBack();
  await page.getByRole('button', { name: 'START SHOPPING' }).click();
  await expect(page.getByRole('button', { name: 'Home', exact: true })).toBeVisible();
});

test('the reason for a declined payment stays readable when the delivery times open again', async ({
  page,
  backend,
}) => {
  const items = { [skuOf('armchair', 'mustard')]: 1 };
  await openAsReturningCustomer(page, backend, '/shop/checkout', { items });
  const skip = page.getByRole('dialog').getByRole('button', { name: 'SKIP', exact: true });
  await skip.click();
  await page.getByRole('radio', { name: 'Tabby: 4 payments' }).click();
  await page.getByRole('button', { name: 'PLACE ORDER' }).click();
  await page.getByRole('button', { name: 'Decline' }).click();
  // Waits until the sheet has slid in.
  await skip.click({ trial: true });
  await expect(page.getByText('Payment not completed')).toBeInViewport();
});
