import { UNCONFIRMED_ORDER, VL_ONLINE_GUEST_EMAIL } from '#/core/constants/storageKeys';
import type { PaymentMethodRecord } from '#/core/records/cart';
import { type Navigator, registerNavigator } from '#/core/routes';
import { store } from '#/core/store';
import { setLogout, setUserToken } from '#/core/store/auth';
import { setCartData } from '#/core/store/checkout';
import { toast } from '#/platform/toast';
import { resolveUnconfirmedOrder } from '#/screens/cart/resolveUnconfirmedOrder';
import {
  addToCartCustomer,
  calculateShipments,
  removeItemFromCart,
  saveAddressInfoToCart,
  setPaymentMethodToCart,
  setShipmentTimeAction,
  setWalletAmountToTheCart,
} from '#/services/cart';

import { skuOf } from '../../../backend/data/products';
import type { Fault } from '../../../backend/faults';
import { blankAddress, type Cart, cartById } from '../../../backend/shop/cart';
import { findProduct } from '../../../backend/shop/catalogue';
import { DAY } from '../../../backend/shop/days';
import { orders } from '../../../backend/shop/orders';
import { outbox } from '../../../backend/shop/outbox';
import { guestAddress, testBackend } from '../../../backend/testing';
import { getPaymentMethod } from './payment/methods';
import { placeCheckoutOrder } from './placeOrder';

jest.mock('#/core/analytics', () => ({
  getOrderComments: jest.fn(),
  placeOrderEvent: jest.fn(),
  checkoutFailedEvent: jest.fn(),
}));

const { shop, faults, headers } = testBackend();

const navigate = jest.fn();
registerNavigator({ navigate } as unknown as Navigator);
const show = jest.spyOn(toast, 'show');

const cushion = skuOf('cushion', 'teal');
const place = (code = 'cashondelivery', more: { email?: string } = {}) =>
  placeCheckoutOrder({
    ...more,
    method: { code } as PaymentMethodRecord,
    isClickAndCollect: false,
    address: guestAddress,
    staysOnFailure: false,
    previousOrders: [],
  });
const lines = () => store.getState().cart.cartData.items?.length ?? 0;

const token = (email: string) => headers(email).authorization.replace('Bearer ', '');
const shoppers = { guest: undefined, customer: 'layla@example.com' };

describe.each(Object.entries(shoppers))('a %s', (_who, email) => {
  let before: number;
  const placed = () => orders(shop).size - before;

  beforeEach(async () => {
    store.dispatch(setLogout());
    store.dispatch(setCartData(null));
    if (email) store.dispatch(setUserToken(token(email)));
    await VL_ONLINE_GUEST_EMAIL.set('huda@example.com');
    await addToCartCustomer({ items: [{ sku: cushion, qty: 3 }] });
    await saveAddressInfoToCart({ shippingAddress: guestAddress });
    await setPaymentMethodToCart({ paymentMethodCode: 'cashondelivery' });
    before = orders(shop).size;
    jest.clearAllMocks();
  });

  test.each<[Fault['kind'], string]>([
    ['down', 'My Cart'],
    ['refuse', 'My Cart'],
    ['nonsense', 'My Cart'],
    ['empty', 'My Cart'],
    ['lost', 'Thanks'],
  ])('orders once, though the first answer is %s', async (kind, screen) => {
    faults.set({ service: 'cart', operation: 'placeOrder', kind, times: 1 });
    await place();
    expect(navigate.mock.calls).toEqual([[screen]]);
    expect(placed()).toBe(kind === 'lost' ? 1 : 0);
    expect(show).toHaveBeenCalledTimes(kind === 'lost' ? 0 : 1);

    if (lines() > 0) await place();
    expect(navigate).toHaveBeenLastCalledWith('Thanks');
    expect(placed()).toBe(1);
    expect(lines()).toBe(0);
  });

  test('is told of an order when the shop can be reached again, and not asked to repeat it', async () => {
    faults.set({ service: 'cart', operation: 'placeOrder', kind: 'lost', times: 1 });
    faults.set(
      email
        ? { service: 'orders', kind: 'down', times: 1 }
        : { service: 'cart', operation: 'viewCart', kind: 'down', times: 2 },
    );
    await place();
    expect(navigate).toHaveBeenLastCalledWith('My Cart');

    await UNCONFIRMED_ORDER.update((asked) => ({ ...asked!, askedAt: 0 }));
    faults.set({ service: 'cart', kind: 'down', times: 1 });
    await resolveUnconfirmedOrder();
    await place();
    expect(navigate).toHaveBeenLastCalledWith('Thanks');
    expect(placed()).toBe(1);
  });

  test.each<Fault['kind']>(['refuse', 'down'])(
    'is not told of an order that was never placed: %s',
    async (kind) => {
      faults.set({ service: 'cart', operation: 'placeOrder', kind, times: 1 });
      await place();
      await removeItemFromCart({ itemId: store.getState().cart.cartData.items?.[0]?._id ?? '' });
      expect(await resolveUnconfirmedOrder()).toBe(false);
      expect(navigate).not.toHaveBeenCalledWith('Thanks');
    },
  );

  test('finds the goods in the cart again when paying failed', async () => {
    const card = getPaymentMethod({ code: 'payfort' } as PaymentMethodRecord)!;
    const { pay } = card;
    card.pay = async (place) =>
      (await place()) ? { end: 'failed', message: 'Declined' } : undefined;
    await setPaymentMethodToCart({ paymentMethodCode: 'payfort' });
    await place('payfort');
    card.pay = pay;
    expect(placed()).toBe(1);
    expect(lines()).toBe(1);
    expect(navigate).not.toHaveBeenCalled();
    expect(show).toHaveBeenCalledTimes(1);
  });

  test.each<[string, (cart: Cart) => void]>([
    ['a price', () => void (findProduct(shop, cushion)!.prices.ae.special += 50)],
    ['the goods', (cart) => void (cart.lines[0]!.sku = skuOf('cushion', 'rust'))],
    ['a booked time, which has passed', () => shop.advanceClock(3 * DAY)],
  ])('orders what was shown, and is told once that it has changed: %s', async (_what, change) => {
    await addToCartCustomer({ items: [{ sku: skuOf('armchair', 'teal'), qty: 1 }] });
    await calculateShipments();
    const { shipment, _id } = store.getState().cart.cartData;
    const { shipmentId, dates } = shipment!.items!.find(({ showCalendar }) => showCalendar)!;
    const { timeId } = dates![1]!.times![0]!;
    await setShipmentTimeAction({ shipmentId: shipmentId!, timeId });
    change(cartById(shop, _id!)!);
    await place();
    expect(placed()).toBe(0);
    expect(show).toHaveBeenCalledTimes(1);
    expect(navigate).not.toHaveBeenCalled();

    await place();
    expect(placed()).toBe(1);
  });

  test('is written to at the address that was typed for this order', async () => {
    await place('cashondelivery', { email: 'sara@example.com' });
    expect(outbox(shop)[0]).toMatchObject({ to: 'sara@example.com' });
  });

  test.each<[string, Partial<Cart>]>([
    ['another address', { address: { ...blankAddress, address1: 'Somewhere else' } }],
    ['a store', { delivery: 'clickandcollect', storeCode: 'AE02' }],
  ])('has it brought where the screen says, though another tab chose %s', async (_, choice) => {
    Object.assign(cartById(shop, store.getState().cart.cartData._id!)!, choice);
    await place();
    const order = [...orders(shop).values()].at(-1);
    expect(order?.receiver.address1).toBe(guestAddress.address1);
    expect(order?.delivery).toBe('duduzov');
  });
});

test('an order is not paid with points that were chosen elsewhere, also when the wallet would pay it all', async () => {
  store.dispatch(setUserToken(token('layla@example.com')));
  await addToCartCustomer({ items: [{ sku: cushion, qty: 1 }] });
  await saveAddressInfoToCart({ shippingAddress: guestAddress });
  await setWalletAmountToTheCart({ isApplied: true, walletId: 'W-AE-1001' });
  await setPaymentMethodToCart({ paymentMethodCode: 'free' });
  const { _id, grandTotal } = store.getState().cart.cartData;
  expect(grandTotal).toBe(0);
  const cart = cartById(shop, _id!)!;
  cart.usesPoints = true;
  await place('free');
  expect(cart.isOrdered).toBeFalsy();
  await place('free');
  expect(cart.isOrdered).toBe(true);
});
