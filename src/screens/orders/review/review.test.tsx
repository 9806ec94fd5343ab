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
import { findProduct } from '../../../../backend/shop/catalogue';
import { reviewsOf } from '../../../../backend/shop/catalogue/reviews';
import { findOrder } from '../../../../backend/shop/orders';
import { advanceOrder } from '../../../../backend/shop/orders/afterSales';
import { reviewStateOf } from '../../../../backend/shop/orders/reviews';
import { buy, signIn, testBackend } from '../../../../backend/testing';
import { DeliveryReviewPopup } from './DeliveryReviewPopup';
import { findOrderToReview } from './nudge';

const backend = testBackend();
const goods = { [skuOf('cushion', 'teal')]: 1, [skuOf('table-lamp', 'sage')]: 1 };

/** A customer of this moment, whose one order has arrived. */
async function receiveOrder() {
  store.dispatch(setLogout());
  await DELIVERY_REVIEW.remove();
  await getScreensAndSettings({ language: 'en', country: 'ae' });
  const by = 'layla@example.com';
  const { reference } = buy(backend.shop, { customer: by, items: goods });
  for (let station = 0; station < 3; station += 1) advanceOrder(backend.shop, reference);
  await completeSignIn({ token: signIn(backend.shop, by) });
  return reference;
}

const inShop = (reference: string) =>
  reviewStateOf(
    backend.shop,
    findOrder(backend.shop, (order) => order.reference === reference)!,
  );

async function open(orderNo: string, mode: Sheets['review']['mode']) {
  const { data } = await getOrderListForReview({ country: 'ae', orderNo });
  const onClose = jest.fn();
  renderWithProviders(<DeliveryReviewPopup order={data![0]!} mode={mode} onClose={onClose} />);
  return onClose;
}

const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
const star = (count: number) =>
  fireEvent.press(screen.getByRole('radio', { name: `${count} out of 5 stars` }));

test('a delivery is rated with reasons that belong to its stars', async () => {
  const reference = await receiveOrder();
  const onClose = await open(reference, 'delivery_review');
  press('SUBMIT');
  expect(screen.getByText('Please rate the delivery')).toBeOnTheScreen();

  star(2);
  fireEvent.press(screen.getByRole('checkbox', { name: 'Missing Delivery' }));
  star(5);
  press('SUBMIT');
  expect(screen.getByText('Please choose one option')).toBeOnTheScreen();

  fireEvent.press(screen.getByRole('checkbox', { name: 'Packaging' }));
  press('SUBMIT');
  await waitFor(() => expect(onClose).toHaveBeenCalled(), { timeout: 4000 });
  expect(inShop(reference)).toEqual({ isAllShipmentReviewed: true, isAllProductReviewed: false });
});

test('of goods reviewed together, only those whose review failed are sent again', async () => {
  const reference = await receiveOrder();
  const onClose = await open(reference, 'product_review');
  star(1);
  press('SUBMIT');
  expect(screen.getByText('Please write a review')).toBeOnTheScreen();

  fireEvent.changeText(screen.getByPlaceholderText('Write your feedback here'), 'Scratched');
  backend.faults.set({ service: 'catalogue', kind: 'down', times: 1 });
  press('SUBMIT');
  await waitFor(() => expect(screen.getByDisplayValue('Scratched')).toBeEnabled());
  expect(screen.queryByText(/Thank you/)).toBeNull();
  expect(inShop(reference).isAllProductReviewed).toBe(false);

  press('SUBMIT');
  await waitFor(() => expect(onClose).toHaveBeenCalled(), { timeout: 4000 });
  expect(inShop(reference).isAllProductReviewed).toBe(true);
  expect(await DELIVERY_REVIEW.get()).toEqual({ isEnable: false, count: 0 });
});

test('a review is not written in the name of somebody who has signed out', async () => {
  const onClose = await open(await receiveOrder(), 'product_review');
  act(() => void store.dispatch(setLogout()));
  await waitFor(() => expect(onClose).toHaveBeenCalled());
});

test('who has refused the camera reads where to allow it', async () => {
  jest.spyOn(photos, 'requestCameraPermission').mockResolvedValue(false);
  await open(await receiveOrder(), 'product_review');
  press(/Click Here/);
  press('Upload your images');
  press('Take Photo');
  expect(await screen.findByRole('button', { name: 'Open settings' })).toBeOnTheScreen();
});

test('each waiting order is offered at two starts, then there is silence', async () => {
  await receiveOrder();
  const { data } = await getOrderListForReview({ country: 'ae' });
  const waiting = data!.filter(
    (order) => !order.isAllShipmentReviewed || !order.isAllProductReviewed,
  );
  const offered = [];
  for (let start = 0; start < 2 * waiting.length + 2; start += 1) {
    offered.push((await findOrderToReview())?.order.OrderNumber);
  }
  const twice = waiting.flatMap(({ OrderNumber }) => [OrderNumber, OrderNumber]);
  expect(offered).toEqual([...twice, undefined, undefined]);
  expect((await DELIVERY_REVIEW.get())?.count).toBe(2 * waiting.length + 1);
});

test('a review whose answer got lost does not stand twice on the page of the product', async () => {
  const reference = await receiveOrder();
  const onClose = await open(reference, 'product_review');
  star(4);
  backend.faults.set({ service: 'catalogue', operation: 'addRatingReview', kind: 'lost' });
  press('SUBMIT');
  await waitFor(() => expect(inShop(reference).isAllProductReviewed).toBe(true));
  await waitFor(() => expect(screen.getByPlaceholderText(/feedback/)).toBeEnabled());
  press('SUBMIT');
  await waitFor(() => expect(onClose).toHaveBeenCalled(), { timeout: 4000 });

  const lamp = findProduct(backend.shop, skuOf('table-lamp', 'sage'))!;
  const here = reviewsOf(backend.shop, lamp).filter(({ orderId }) => orderId === reference);
  expect(here).toHaveLength(1);
});
