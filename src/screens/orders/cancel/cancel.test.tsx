import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { renderScreen } from '#/components/testing';
import { store } from '#/core/store';
import { setUserToken } from '#/core/store/auth';

import { skuOf } from '../../../../backend/data/products';
import { cancelLine } from '../../../../backend/shop/orders/afterSales';
import { buy, signIn, testBackend } from '../../../../backend/testing';
import { CancelItemScreen } from './CancelItemScreen';

const { shop } = testBackend();
const press = async (name: RegExp) =>
  fireEvent.press((await screen.findAllByRole('button', { name }))[0]!);

test('an item isn’t cancelled if its refund has changed since it was displayed', async () => {
  // Buy one, get one free, unless one of them is cancelled.
  const [white, sage] = [skuOf('towel-set', 'white'), skuOf('towel-set', 'sage')];
  const order = buy(shop, { items: { [white]: 1, [sage]: 1 }, usesPoints: true, usesWallet: true });
  const [shipment] = order.shipments;
  const [line, other] = shipment!.lines;
  store.dispatch(setUserToken(signIn(shop)));
  const params = {
    orderNo: order.reference,
    shipmentNo: shipment!.number,
    showIndividually: true,
    sku: line!.sku,
    lineNumber: line!.id,
  };
  renderScreen('ITEM CANCELLATION', CancelItemScreen, params);
  await press(/^Reason/);
  fireEvent.press(screen.getByRole('radio', { name: 'No reason' }));
  await press(/^CONFIRM$/);
  await press(/^CANCEL/);
  expect(screen.getByText(/You won’t receive a refund/)).toBeVisible();
  const request = { reason: '', resolution: 'wallet' } as const;
  cancelLine(shop, { order, shipment: shipment! }, other, request);
  await press(/^Confirm$/);
  await waitFor(() => expect(screen.getByText(/^You’ll be refunded AED/)).toBeVisible());
  expect(line!.cancellation).toBeUndefined();
});
