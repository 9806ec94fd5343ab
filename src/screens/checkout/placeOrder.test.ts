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
  applyCoupon,
  calculateShipments,
  removeItemFromCart,
  saveAddressInfoToCart,
  setPaymentMethodToCart,
  setShipmentTimeAction,
  setWalletAmountToTheCart,
  viewCart,
} from '#/services/cart';
import { getOrdersSince } from '#/services/orders';

import { skuOf } from '../../../backend/data/products';
import type { Fault } from '../../../backend/faults';
import { blankAddress, type Cart, cartById } from '../../../backend/shop/cart';
import { findProduct } from '../../../backend/shop/catalogue';
import { DAY } from '../../../backend/shop/days';
import { orders } from '../../../backend/shop/orders';
import { outbox } from '../../../backend/shop/outbox';
import { guestAddress, testBackend } from '../../../backend/testing';
import { getPaymentMethod } from './payment/methods';
import { sendPaymentMethod } from './payment/sendPaymentMethod';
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
const placeOrder = (code = 'cashondelivery', overrides: { email?: string } = {}) =>
  placeCheckoutOrder({
    ...overrides,
    method: { code } as PaymentMethodRecord,
    isClickAndCollect: false,
    address: guestAddress,
    staysOnFailure: false,
    isRetry: false,
  });
async function selectTime() {
  await calculateShipments();
  const { shipment } = store.getState().cart.cartData;
  const { shipmentId, dates } = shipment!.items!.find(({ showCalendar }) => showCalendar)!;
  const { timeId } = dates![1]!.times![0]!;
  await setShipmentTimeAction({ shipmentId: shipmentId!, timeId });
}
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
    faults.set(
      email
        ? { service: 'orders', operation: 'orders/list', kind: 'down' }
        : { service: 'cart', operation: 'viewCart', kind: 'down' },
    );
    await viewCart();
    await getOrdersSince();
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
    await applyCoupon({ couponCode: 'WELCOME10' });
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
    expect(JSON.stringify(show.mock.lastCall)).toContain(
      'Couldn’t be moved to your cart: WELCOME10',
    );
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

  test.each<[string, (cart: Cart) => void]>([
    ['a price', () => void (findProduct(shop, cushion)!.prices.ae.special += 50)],
    ['an item', (cart) => void (cart.lines[0]!.sku = skuOf('cushion', 'rust'))],
    ['an expired time slot', () => shop.advanceClock(3 * DAY)],
  ])('an order that has changed needs a second confirmation: %s', async (_what, change) => {
    await addToCartCustomer({ items: [{ sku: skuOf('armchair', 'teal'), qty: 1 }] });
    await selectTime();
    change(cartById(shop, store.getState().cart.cartData._id!)!);
    await placeOrder();
    expect(countNewOrders()).toBe(0);
    expect(show).toHaveBeenCalledTimes(1);
    expect(navigate).not.toHaveBeenCalled();

    await placeOrder();
    expect(countNewOrders()).toBe(1);
  });

  test('an order with a delivery time can be placed if only the responses that change it have the shipments', async () => {
    await addToCartCustomer({ items: [{ sku: skuOf('armchair', 'teal'), qty: 1 }] });
    const { fetch } = globalThis;
    globalThis.fetch = async (url, request) => {
      const response = await fetch(url, request);
      if (/calculateShipments|setShipmentSlot/.test(String(request?.body))) return response;
      return new Response(
        (await response.text()).replaceAll('"shipment":{', '"shipment":null,"_":{'),
      );
    };
    await selectTime();
    await placeOrder();
    expect(navigate).toHaveBeenCalledWith('Thanks');
  });

  test.each([
    [1, /setShippingAddress/],
    [2, /setShippingAddress|setPaymentMethodToCart/],
  ])(
    'an order with a delivery time is placed on attempt %i if setting the address resets it, and only %s returns the address as sent',
    async (attempts, requests) => {
      await addToCartCustomer({ items: [{ sku: skuOf('armchair', 'teal'), qty: 1 }] });
      const { fetch } = globalThis;
      globalThis.fetch = async (url, request) => {
        const response = await fetch(url, request);
        const body = String(request?.body);
        if (body.includes('setShippingAddress'))
          cartById(shop, store.getState().cart.cartData._id!)!.times = {};
        if (requests.test(body)) return response;
        return new Response((await response.text()).replace('"Corniche 1"', '"CORNICHE 1"'));
      };
      await sendPaymentMethod('cashondelivery', false, guestAddress);
      for (let attempt = 1; attempt <= attempts; attempt += 1) {
        expect(navigate).not.toHaveBeenCalled();
        await selectTime();
        await placeOrder();
      }
      expect(navigate).toHaveBeenCalledWith('Thanks');
    },
  );

  test('the confirmation is sent to the email address entered for this order', async () => {
    await placeOrder('cashondelivery', { email: 'sara@example.com' });
    expect(outbox(shop)[0]).toMatchObject({ to: 'sara@example.com' });
  });

  test.each<[string, Partial<Cart>]>([
    ['another address', { address: { ...blankAddress, address1: 'Somewhere else' } }],
    ['a store', { delivery: 'clickandcollect', storeCode: 'AE02' }],
  ])(
    'the order goes to the displayed address although another tab selected %s',
    async (_, cartChange) => {
      Object.assign(cartById(shop, store.getState().cart.cartData._id!)!, cartChange);
      await placeOrder();
      const order = [...orders(shop).values()].at(-1);
      expect(order?.receiver.address1).toBe(guestAddress.address1);
      expect(order?.delivery).toBe('duduzov');
    },
  );
});

test('a payment method is selected even if the service responds with the cart from before', async () => {
  await addToCartCustomer({ items: [{ sku: cushion, qty: 1 }] });
  const { fetch } = globalThis;
  globalThis.fetch = async (url, request) => {
    const response = await fetch(url, request);
    if (!String(request?.body).includes('setPaymentMethodToCart')) return response;
    return new Response((await response.text()).replace('"paymentMethod":{', '"_":{'));
  };
  expect(await sendPaymentMethod('cashondelivery', false, guestAddress)).toBeUndefined();
  expect(store.getState().cart.cartData.paymentMethod?.code).toBe('cashondelivery');
});

test('points applied in another tab need a second confirmation, even if the wallet covers the total', async () => {
  store.dispatch(setUserToken(getToken('layla@example.com')));
  await addToCartCustomer({ items: [{ sku: cushion, qty: 1 }] });
  await saveAddressInfoToCart({ shippingAddress: guestAddress });
  await setWalletAmountToTheCart({ isApplied: true, walletId: 'W-AE-1001' });
  await setPaymentMethodToCart({ paymentMethodCode: 'free' });
  const { _id, grandTotal } = store.getState().cart.cartData;
  expect(grandTotal).toBe(0);
  const cart = cartById(shop, _id!)!;
  cart.usesPoints = true;
  await placeOrder('free');
  expect(cart.isOrdered).toBeFalsy();
  await placeOrder('free');
  expect(cart.isOrdered).toBe(true);
});
