import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import { DELIVERY_REVIEW } from '#/core/constants/storageKeys';
import type { Sheets } from '#/core/sheets';
import { store } from '#/core/store';
import { setLogout } from '#/core/store/auth';
import * as photos from '#/platform/photos';
import { getScreensAndSettings } from '#/services/content';
import { completeSignIn } from '#/services/customer';
import { getOrderListForReview } from '#/services/orders';

import { skuOf } from '../../../../backend/data/products';
import { findOrder } from '../../../../backend/shop/orders';
import { advanceOrder } from '../../../../backend/shop/orders/afterSales';
import { reviewStateOf } from '../../../../backend/shop/orders/reviews';
import { buy, signIn, testBackend } from '../../../../backend/testing';
import { DeliveryReviewPopup } from './DeliveryReviewPopup';
import { findOrderToReview } from './nudge';

const backend = testBackend();
const items = { [skuOf('cushion', 'teal')]: 1, [skuOf('table-lamp', 'sage')]: 1 };

/** Signs in a customer with a delivered order. */
async function receiveOrder() {
  store.dispatch(setLogout());
  await DELIVERY_REVIEW.remove();
  await getScreensAndSettings({ language: 'en', country: 'ae' });
  const email = 'layla@example.com';
  const { reference } = buy(backend.shop, { customer: email, items });
  for (let step = 0; step < 3; step += 1) advanceOrder(backend.shop, reference);
  await completeSignIn({ token: signIn(backend.shop, email) });
  return reference;
}

const getReviewState = (reference: string) =>
  reviewStateOf(
    backend.shop,
    findOrder(backend.shop, (order) => order.reference === reference)!,
  );

async function openReview(orderNo: string, mode: Sheets['review']['mode']) {
  const { data } = await getOrderListForReview({ country: 'ae', orderNo });
  const onClose = jest.fn();
  renderWithProviders(<DeliveryReviewPopup order={data![0]!} mode={mode} onClose={onClose} />);
  return onClose;
}

const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
const selectStars = (count: number) =>
  fireEvent.press(screen.getByRole('radio', { name: `${count} out of 5 stars` }));

test('changing the star rating clears reasons that no longer apply', async () => {
  const reference = await receiveOrder();
  const onClose = await openReview(reference, 'delivery_review');
  press('SUBMIT');
  expect(screen.getByText('Please rate the delivery')).toBeOnTheScreen();

  selectStars(2);
  fireEvent.press(screen.getByRole('checkbox', { name: 'Missing Delivery' }));
  selectStars(5);
  press('SUBMIT');
  expect(screen.getByText('Please choose one option')).toBeOnTheScreen();

  fireEvent.press(screen.getByRole('checkbox', { name: 'Packaging' }));
  press('SUBMIT');
  await waitFor(() => expect(onClose).toHaveBeenCalled(), { timeout: 4000 });
  expect(getReviewState(reference)).toEqual({
    isAllShipmentReviewed: true,
    isAllProductReviewed: false,
  });
});

test('retrying a review of several products only sends the failed ones', async () => {
  const reference = await receiveOrder();
  const onClose = await openReview(reference, 'product_review');
  selectStars(1);
  press('SUBMIT');
  expect(screen.getByText('Please write a review')).toBeOnTheScreen();

  fireEvent.changeText(screen.getByPlaceholderText('Write your feedback here'), 'Scratched');
  backend.faults.set({ service: 'catalogue', kind: 'down', times: 1 });
  press('SUBMIT');
  await waitFor(() => expect(screen.getByDisplayValue('Scratched')).toBeEnabled());
  expect(screen.queryByText(/Thank you/)).toBeNull();
  expect(getReviewState(reference).isAllProductReviewed).toBe(false);

  press('SUBMIT');
  await waitFor(() => expect(onClose).toHaveBeenCalled(), { timeout: 4000 });
  expect(getReviewState(reference).isAllProductReviewed).toBe(true);
  expect(await DELIVERY_REVIEW.get()).toEqual({ isEnable: false, count: 0 });
});

test('the review sheet closes when the customer signs out', async () => {
  const onClose = await openReview(await receiveOrder(), 'product_review');
  act(() => void store.dispatch(setLogout()));
  await waitFor(() => expect(onClose).toHaveBeenCalled());
});

test('denied camera access shows a button to open the settings', async () => {
  jest.spyOn(photos, 'requestCameraPermission').mockResolvedValue(false);
  await openReview(await receiveOrder(), 'product_review');
  press(/Click Here/);
  press('Upload your images');
  press('Take Photo');
  expect(await screen.findByRole('button', { name: 'Open settings' })).toBeOnTheScreen();
});

test('each unreviewed order is prompted at two app starts, then prompts stop', async () => {
  await receiveOrder();
  const { data } = await getOrderListForReview({ country: 'ae' });
  const pendingOrders = data!.filter(
    (order) => !order.isAllShipmentReviewed || !order.isAllProductReviewed,
  );
  const prompted = [];
  for (let start = 0; start < 2 * pendingOrders.length + 2; start += 1) {
    prompted.push((await findOrderToReview())?.order.OrderNumber);
  }
  const expected = pendingOrders.flatMap(({ OrderNumber }) => [OrderNumber, OrderNumber]);
  expect(prompted).toEqual([...expected, undefined, undefined]);
  expect((await DELIVERY_REVIEW.get())?.count).toBe(2 * pendingOrders.length + 1);
});
