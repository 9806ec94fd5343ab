import { fireEvent, screen } from '@testing-library/react-native';

import { renderScreen } from '#/components/testing';
import { store } from '#/core/store';
import { setUserToken } from '#/core/store/auth';

import { skuOf } from '../../../../backend/data/products';
import type { Order } from '../../../../backend/shop/orders/order';
import { buy, signIn, testBackend } from '../../../../backend/testing';
import { CancelItemScreen } from './CancelItemScreen';

const { shop } = testBackend();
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
  });
  await press(/^Reason/);
  fireEvent.press(screen.getByRole('radio', { name: 'No reason' }));
  await press(/^CONFIRM$/);
  await press(/^CANCEL/);
}

test('a cancelled item shows that it was cancelled, and can’t be cancelled again', async () => {
  const order = buy(shop, { items: { [skuOf('towel-set', 'white')]: 1 } });
  await openCancellation(order);
  await press(/^Confirm$/);
  await screen.findByText('Item cancelled successfully');
  expect(screen.queryByRole('button', { name: /^CANCEL/ })).toBeNull();
  expect(order.shipments[0]!.lines[0]!.cancellation).toMatchObject({ reason: 'No reason' });
});
