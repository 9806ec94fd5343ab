import { VL_ONLINE_GUEST_EMAIL } from '#/core/constants/storageKeys';
import type { PaymentMethodRecord } from '#/core/records/cart';
import { type Navigator, registerNavigator } from '#/core/routes';
import { store } from '#/core/store';
import { setLogout, setUserToken } from '#/core/store/auth';
import { setCartData } from '#/core/store/checkout';
import { wait } from '#/core/wait';
import { toast } from '#/platform/toast';
import { resolveUnconfirmedOrder } from '#/screens/cart/resolveUnconfirmedOrder';
import {
  addToCartCustomer,
  removeItemFromCart,
  saveAddressInfoToCart,
  setPaymentMethodToCart,
  viewCart,
} from '#/services/cart';

import { skuOf } from '../../../backend/data/products';
import type { Fault } from '../../../backend/faults';
import { findProduct } from '../../../backend/shop/catalogue';
import { orders } from '../../../backend/shop/orders';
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
const placeOrder = (code = 'cashondelivery') =>
  placeCheckoutOrder({
    method: { code } as PaymentMethodRecord,
    isClickAndCollect: false,
    staysOnFailure: false,
    previousOrders: [],
  });
const countCartLines = () => store.getState().cart.cartData.items?.length ?? 0;

const getToken = (email: string) => headers(email).authorization.replace('Bearer ', '');
const customers = { guest: undefined, customer: 'layla@example.com' };

describe.each(Object.entries(customers))('as a %s', (_who, email) => {
  let ordersBefore: number;
  const countNewOrders = () => orders(shop).size - ordersBefore;

  beforeEach(async () => {
    store.dispatch(setLogout());
    store.dispatch(setCartData(null));
    if (email) store.dispatch(setUserToken(getToken(email)));
    await VL_ONLINE_GUEST_EMAIL.set('huda@example.com');
    await addToCartCustomer({ items: [{ sku: cushion, qty: 3 }] });
    await saveAddressInfoToCart({ shippingAddress: guestAddress });
    await setPaymentMethodToCart({ paymentMethodCode: 'cashondelivery' });
    ordersBefore = orders(shop).size;
    jest.clearAllMocks();
  });

  test.each<[Fault['kind'], string]>([
    ['down', 'My Cart'],
    ['refuse', 'My Cart'],
    ['nonsense', 'My Cart'],
    ['empty', 'My Cart'],
    ['lost', 'Thanks'],
  ])('an order is placed exactly once if the first response is "%s"', async (kind, screen) => {
    faults.set({ service: 'cart', operation: 'placeOrder', kind, times: 1 });
    await placeOrder();
    expect(navigate.mock.calls).toEqual([[screen]]);
    expect(countNewOrders()).toBe(kind === 'lost' ? 1 : 0);
    expect(show).toHaveBeenCalledTimes(kind === 'lost' ? 0 : 1);

    if (countCartLines() > 0) await placeOrder();
    expect(navigate).toHaveBeenLastCalledWith('Thanks');
    expect(countNewOrders()).toBe(1);
    expect(countCartLines()).toBe(0);
  });

  test('an order with a lost response is confirmed later, not placed again, if the services are down', async () => {
    faults.set({ service: 'cart', operation: 'placeOrder', kind: 'lost', times: 1 });
    faults.set({ service: 'cart', operation: 'viewCart', kind: 'down' });
    await placeOrder();
    expect(navigate).toHaveBeenLastCalledWith('My Cart');

    faults.clear();
    faults.set({ service: 'cart', kind: 'down', times: 1 });
    await resolveUnconfirmedOrder();
    await placeOrder();
    expect(navigate).toHaveBeenLastCalledWith('Thanks');
    expect(countNewOrders()).toBe(1);
  });

  test('an order is placed even if the cart can’t be fetched first', async () => {
    faults.set({ service: 'cart', operation: 'viewCart', kind: 'refuse' });
    await placeOrder();
    expect(navigate).toHaveBeenLastCalledWith('Thanks');
  });

  test('the items of an unpaid order return to the cart if its response is lost', async () => {
    const desk = skuOf('desk', 'oak');
    await addToCartCustomer({ items: [{ sku: desk, qty: 1 }] });
    await setPaymentMethodToCart({ paymentMethodCode: 'tabby' });
    faults.set({ service: 'cart', operation: 'placeOrder', kind: 'lost', times: 1 });
    faults.set({ service: 'cart', operation: 'addToCart', kind: 'down', times: 1 });
    await placeOrder('tabby');
    expect(navigate).toHaveBeenLastCalledWith('My Cart');

    await resolveUnconfirmedOrder();
    const { items } = store.getState().cart.cartData;
    expect(Object.fromEntries(items?.map(({ sku, qty }) => [sku, qty]) ?? [])).toEqual({
      [cushion]: 3,
      [desk]: 1,
    });
    await removeItemFromCart({ itemId: store.getState().cart.cartData.items?.[0]?._id ?? '' });
    await resolveUnconfirmedOrder();
    expect(countCartLines()).toBe(1);
  });

  test('the items of an unpaid order return to the cart if it’s placed after the connection was lost', async () => {
    const { fetch } = globalThis;
    let lateOrder: Promise<Response> | undefined;
    globalThis.fetch = async (url, request) => {
      if (lateOrder || !String(request?.body).includes('placeOrder(')) return fetch(url, request);
      lateOrder = wait(500).then(() => fetch(url, request));
      throw new TypeError('Network request failed');
    };
    await setPaymentMethodToCart({ paymentMethodCode: 'tabby' });
    await placeOrder('tabby');
    await lateOrder;
    await viewCart();
    await resolveUnconfirmedOrder();
    expect(countNewOrders()).toBe(1);
    expect(countCartLines()).toBe(1);
  });

  test.each<Fault['kind']>(['refuse', 'down'])(
    'a failed order isn’t confirmed after the cart is emptied: %s',
    async (kind) => {
      faults.set({ service: 'cart', operation: 'placeOrder', kind, times: 1 });
      await placeOrder();
      await removeItemFromCart({ itemId: store.getState().cart.cartData.items?.[0]?._id ?? '' });
      expect(await resolveUnconfirmedOrder()).toBe(false);
      expect(navigate).not.toHaveBeenCalledWith('Thanks');
    },
  );

  test('a failed payment restores the cart', async () => {
    const card = getPaymentMethod({ code: 'payfort' } as PaymentMethodRecord)!;
    const { pay } = card;
    card.pay = async (placeOrder) =>
      (await placeOrder()) ? { status: 'failure', message: 'Declined' } : undefined;
    await setPaymentMethodToCart({ paymentMethodCode: 'payfort' });
    await placeOrder('payfort');
    card.pay = pay;
    expect(countNewOrders()).toBe(1);
    expect(countCartLines()).toBe(1);
    expect(navigate).not.toHaveBeenCalled();
    expect(show).toHaveBeenCalledTimes(1);
  });

  test('an order whose total has changed needs a second confirmation', async () => {
    findProduct(shop, cushion)!.prices.ae.special += 50;
    await placeOrder();
    expect(countNewOrders()).toBe(0);
    expect(show).toHaveBeenCalledTimes(1);
    expect(navigate).not.toHaveBeenCalled();

    await placeOrder();
    expect(countNewOrders()).toBe(1);
  });
});
