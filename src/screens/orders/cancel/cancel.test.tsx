import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { renderScreen } from '#/components/testing';
import { store } from '#/core/store';
import { setUserToken } from '#/core/store/auth';

import { skuOf } from '../../../../backend/data/products';
import { cancelLine } from '../../../../backend/shop/orders/afterSales';
import type { Order } from '../../../../backend/shop/orders/order';
import { buy, signIn, testBackend } from '../../../../backend/testing';
import { CancelItemScreen } from './CancelItemScreen';

const { faults, shop } = testBackend();
const press = async (name: RegExp) =>
  fireEvent.press((await screen.findAllByRole('button', { name }))[0]!);

/** Opens the cancellation of an order’s first item, and selects a reason. */
async function openCancellation({ reference, shipments: [shipment] }: Order) {
  const [line] = shipment!.lines;
  store.dispatch(setUserToken(signIn(shop)));
  renderScreen('ITEM CANCELLATION', CancelItemScreen, {
    orderNo: reference,
    shipmentNo: shipment!.number,
    showIndividually: true,
    sku: line!.sku,
    lineNumber: line!.id,
  });
  await press(/^Reason/);
  fireEvent.press(screen.getByRole('radio', { name: 'No reason' }));
  await press(/^CONFIRM$/);
  await press(/^CANCEL/);
}

test('an item isn’t cancelled if its refund has changed since it was displayed', async () => {
  // Buy one, get one free, unless one of them is cancelled.
  const [white, sage] = [skuOf('towel-set', 'white'), skuOf('towel-set', 'sage')];
  const order = buy(shop, { items: { [white]: 1, [sage]: 1 }, usesPoints: true, usesWallet: true });
  const [shipment] = order.shipments;
  const [line, other] = shipment!.lines;
  await openCancellation(order);
  expect(screen.getByText(/You won’t receive a refund/)).toBeVisible();
  const request = { reason: '', resolution: 'wallet' } as const;
  cancelLine(shop, { order, shipment: shipment! }, other, request);
  await press(/^Confirm$/);
  await waitFor(() => expect(screen.getByText(/^You’ll be refunded AED/)).toBeVisible());
  expect(line!.cancellation).toBeUndefined();
});

test('a cancelled item can’t be cancelled again, even if its status changes later', async () => {
  faults.set({ service: 'orders', operation: 'items-by-orderno', kind: 'stale' });
  await openCancellation(buy(shop, { items: { [skuOf('towel-set', 'white')]: 1 } }));
  await press(/^Confirm$/);
  await screen.findByText('Item cancelled successfully');
  expect(screen.queryByRole('button', { name: /^CANCEL/ })).toBeNull();
});
