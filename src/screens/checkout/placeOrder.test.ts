import { VL_ONLINE_GUEST_EMAIL } from '#/core/constants/storageKeys';
import { registerSessionRules } from '#/core/report';
import { navigateWith } from '#/core/routes';
import { store } from '#/core/store';
import { setLogout, setUserToken } from '#/core/store/auth';
import { setCartData } from '#/core/store/checkout';
import { toast } from '#/platform/toast';
import { addToCartCustomer, saveAddressInfoToCart, setPaymentMethodToCart } from '#/services/cart';
import { sessionRules } from '#/services/session';

import { skuOf } from '../../../backend/data/products';
import type { Fault } from '../../../backend/faults';
import { findProduct } from '../../../backend/shop/catalogue';
import { orders } from '../../../backend/shop/orders';
import { guestAddress, testBackend } from '../../../backend/testing';
import { placeCheckoutOrder } from './placeOrder';

jest.mock('#/core/analytics', () => ({
  getOrderComments: jest.fn(),
  placeOrderEvent: jest.fn(),
  checkoutFailedEvent: jest.fn(),
}));

const { shop, faults, headers } = testBackend();
registerSessionRules(sessionRules);

const navigate = jest.fn();
navigateWith({
  push: jest.fn(),
  navigate,
  resetTo: jest.fn(),
  goBack: jest.fn(),
  goHome: jest.fn(),
});
const show = jest.spyOn(toast, 'show');

const cushion = skuOf('cushion', 'teal');
const cash = { code: 'cashondelivery' } as Parameters<typeof placeCheckoutOrder>[0]['method'];
const place = () =>
  placeCheckoutOrder({ method: cash, isClickAndCollect: false, staysOnFailure: false });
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
    faults.set({ service: 'cart', operation: 'viewCart', kind: 'down', times: email ? 2 : 1 });
    await place();
    if (email) await place();
    expect(navigate).not.toHaveBeenCalledWith('Thanks');

    await place();
    expect(navigate).toHaveBeenLastCalledWith('Thanks');
    expect(placed()).toBe(1);
  });

  test('pays what was shown', async () => {
    const price = findProduct(shop, cushion)!.prices.ae;
    const { regular, special } = price;
    Object.assign(price, { regular: regular + 50, special: special && special + 50 });
    await place();
    expect(placed()).toBe(0);
    expect(show).toHaveBeenCalledTimes(1);
    expect(navigate).not.toHaveBeenCalled();

    await place();
    expect(placed()).toBe(1);
    Object.assign(price, { regular, special });
  });
});
