import { waitFor } from '@testing-library/react-native';

import { NO_ACTIVE_CART } from '#/core/constants/errors';
import { VL_ONLINE_GUEST_TOKEN } from '#/core/constants/storageKeys';
import { store } from '#/core/store';
import {
  setCountry,
  setGuestToken,
  setLogout,
  setUserProfile,
  setUserToken,
} from '#/core/store/auth';
import { setCartData } from '#/core/store/checkout';
import { wait } from '#/core/wait';
import { toast } from '#/platform/toast';

import { skuOf } from '../../../backend/data/products';
import type { Fault } from '../../../backend/faults';
import { allProducts, deductStock, stockOf } from '../../../backend/shop/catalogue';
import { fillCart, guestAddress, testBackend } from '../../../backend/testing';
import { clearCurrentCartData } from '../session';
import {
  addToCartCustomer,
  applyCardPromotion,
  applyCoupon,
  calculateShipments,
  checkWalletBalance,
  deleteCards,
  getCards,
  mergeCarts,
  placeOrder,
  removeCoupon,
  removeItemFromCart,
  restoreCart,
  saveAddressInfoToCart,
  setDeliveryMathod,
  setEmailToGuestCart,
  setPaymentMethodToCart,
  setShipmentTimeAction,
  setSupplierIdsForAssemblyCharges,
  setTovraRewardInformation,
  setWalletAmountToTheCart,
  updateGiftCardInformation,
  validateGiftCard,
  validateGiftCardPin,
  viewCart,
} from '.';

const backend = testBackend();

const cushion = skuOf('cushion', 'teal');
const sofa = skuOf('sofa', 'sand');
const layla = 'layla@example.com';
const home = { ...guestAddress, trnNo: '100200300', isDefault: true };

const cart = () => store.getState().cart.cartData;
const quantities = () => cart().items?.map(({ sku, qty }) => [sku, qty]);
const add = (sku: string, qty = 1) => addToCartCustomer({ items: [{ sku, qty }] });

function signIn(email = layla) {
  const { authorization } = backend.headers(email);
  store.dispatch(setUserToken(authorization.replace('Bearer ', '')));
}

beforeEach(() => {
  store.dispatch(setLogout());
});

describe('lines', () => {
  test('simultaneous first adds create a single cart and persist its token', async () => {
    await Promise.all([add(cushion, 2), add(sofa)]);
    expect(quantities()).toEqual([
      [cushion, 2],
      [sofa, 1],
    ]);
    const { guestToken } = store.getState().auth;
    expect(guestToken).toBe(cart()._id);
    expect(await VL_ONLINE_GUEST_TOKEN.get()).toBe(guestToken);
  });

  test('a stale response doesn’t restore an older cart', async () => {
    await add(cushion);
    backend.faults.set({ service: 'cart', kind: 'slow', delayMs: 50, times: 1 });
    await Promise.all([add(cushion, 2), add(cushion, 3)]);
    expect(quantities()).toEqual([[cushion, 3]]);
  });

  test('adding replaces or increases the displayed quantity, with a single request', async () => {
    await add(cushion, 3);
    const fetch = jest.spyOn(globalThis, 'fetch');
    const addOneMore = () =>
      addToCartCustomer({ items: [{ sku: cushion, qty: 1 }] }, { quantityMode: 'increase' });
    await Promise.all([addOneMore(), addOneMore()]);
    expect(quantities()).toEqual([[cushion, 5]]);
    expect(fetch).toHaveBeenCalledTimes(2);
    fetch.mockRestore();

    const [line] = cart().items ?? [];
    await removeItemFromCart({ itemId: line?._id ?? '' });
    expect(quantities()).toEqual([]);
  });

  test.each([layla, undefined])(
    'adding to a cart that hasn’t loaded keeps its contents: %s',
    async (email) => {
      if (email) signIn(email);
      await add(cushion, 3);
      store.dispatch(setCartData(null));
      backend.faults.set({ service: 'cart', operation: 'viewCart', kind: 'down', times: 2 });
      expect((await viewCart()).success).toBe(false);
      expect((await add(cushion)).success).toBe(false);
      await add(cushion);
      expect(quantities()).toEqual([[cushion, 4]]);
    },
  );

  test('exceeding the stock is rejected with a message and leaves the cart unchanged', async () => {
    await add(cushion);
    const stock = stockOf(backend.shop, cushion, 'ae');
    expect(await add(cushion, stock + 1)).toMatchObject({
      success: false,
      error: { message: expect.stringContaining('requested quantity') },
    });
    expect(quantities()).toEqual([[cushion, 1]]);
  });

  test('an error in another part of the cart doesn’t count as a rejection', async () => {
    const { fetch } = globalThis;
    globalThis.fetch = async (...request) => {
      const body = await (await fetch(...request)).json();
      return Response.json({ ...body, errors: [{ message: 'No balance', path: ['wallet'] }] });
    };
    expect((await add(cushion)).success).toBe(true);
    expect(quantities()).toEqual([[cushion, 1]]);
  });

  test.each(['empty', 'refuse'] as const)(
    'a customer whose first cart can’t be loaded can add items: %s',
    async (kind) => {
      signIn();
      backend.faults.set({ service: 'cart', operation: 'viewCart', kind });
      expect((await viewCart()).success).toBe(kind === 'empty');
      expect((await add(cushion)).success).toBe(true);
      expect(quantities()).toEqual([[cushion, 1]]);
    },
  );

  test('a made-to-measure product has a line and a quantity for each size', async () => {
    const { sku } = allProducts(backend.shop).find(({ cutToSize }) => cutToSize === 'mattress')!;
    for (const width of [120, 140, 140])
      await addToCartCustomer(
        { items: [{ sku, qty: 1, length: 200, width, uom: 'cm-sqm' }] },
        { quantityMode: 'increase' },
      );
    expect(cart().items?.map(({ width, qty }) => [width, qty])).toEqual([
      [120, 1],
      [140, 2],
    ]);
  });

  test('a rejected change loads the items added on another device', async () => {
    signIn();
    await add(cushion);
    fillCart(backend.shop, { items: { [sofa]: 1 } });
    expect((await setDeliveryMathod('clickandcollect')).success).toBe(false);
    await wait(0);
    expect(quantities()).toEqual([
      [cushion, 1],
      [sofa, 1],
    ]);
  });

  test('a guest whose cart has expired can start a new one', async () => {
    await add(cushion);
    backend.reset();
    expect((await add(sofa)).success).toBe(false);
    await waitFor(() => expect(cart()).toEqual({}));
    expect((await add(sofa)).success).toBe(true);
    expect(quantities()).toEqual([[sofa, 1]]);
    expect(store.getState().auth.guestToken).toBe(cart()._id);
  });
});

describe('service failures', () => {
  test.each([
    ['down', undefined],
    ['nonsense', undefined],
    ['refuse', undefined],
    ['refuse', layla],
  ] as const)('the cart stays unchanged: %s %s', async (kind, email) => {
    if (email) signIn(email);
    await add(cushion);
    backend.faults.set({ service: 'cart', kind });
    for (const action of [
      viewCart,
      calculateShipments,
      updateGiftCardInformation,
      removeCoupon,
      () => add(sofa),
      () => removeItemFromCart({ itemId: cart().items?.[0]?._id ?? '' }),
      () => setShipmentTimeAction({ shipmentId: 's', timeId: 't' }),
      () => setSupplierIdsForAssemblyCharges({ ids: [] }),
      () => placeOrder(),
    ]) {
      const { success, error } = await action();
      expect(success).toBe(false);
      expect(typeof error?.message).toBe('string');
    }
    expect(quantities()).toEqual([[cushion, 1]]);
    expect(store.getState().cart.cartItemsLoading).toBe(false);
  });

  test('an expired session signs the customer out, and stale responses are dropped', async () => {
    store.dispatch(setUserToken('expired'));
    expect((await viewCart()).success).toBe(false);
    expect(store.getState().auth.authToken).toBeUndefined();

    signIn();
    await add(cushion);
    backend.faults.set({ service: 'cart', kind: 'slow', delayMs: 20, times: 1 });
    const view = viewCart();
    store.dispatch(setLogout());
    await view;
    expect(cart()).toEqual({});
  });
});

describe('signing in', () => {
  test.each(['down', 'empty'] as const)(
    'the guest cart is merged into the customer’s, and a failed merge is retried on the next load: %s',
    async (kind) => {
      fillCart(backend.shop, { items: { [sofa]: 1 } });
      await add(cushion, 2);
      signIn();
      backend.faults.set({ service: 'cart', operation: 'mergeCart', kind, times: 1 });
      await viewCart();
      expect(quantities()).toEqual([[sofa, 1]]);

      await viewCart();
      expect(quantities()).toEqual(
        expect.arrayContaining([
          [cushion, 2],
          [sofa, 1],
        ]),
      );
      expect(await VL_ONLINE_GUEST_TOKEN.get()).toBeUndefined();
    },
  );

  test('a guest cart that has expired isn’t merged, and the customer’s is displayed', async () => {
    fillCart(backend.shop, { items: { [sofa]: 1 } });
    store.dispatch(setGuestToken('expired'));
    signIn();
    await viewCart();
    expect(quantities()).toEqual([[sofa, 1]]);
    expect(await VL_ONLINE_GUEST_TOKEN.get()).toBeUndefined();
  });

  test('a guest cart that couldn’t be merged is restored when the customer signs out', async () => {
    await add(cushion, 2);
    signIn();
    backend.faults.set({ service: 'cart', operation: 'mergeCart', kind: 'down', times: 1 });
    await mergeCarts();
    store.dispatch(setLogout());
    await viewCart();
    expect(quantities()).toEqual([[cushion, 2]]);
    expect(await VL_ONLINE_GUEST_TOKEN.get()).toBe(cart()._id);
  });

  test('signing in doesn’t lose an add that is in flight', async () => {
    const adding = add(cushion);
    signIn();
    await Promise.all([adding, viewCart()]);
    expect(quantities()).toEqual([[cushion, 1]]);
  });
});

describe('discounts and balances', () => {
  test('coupons and bank offers', async () => {
    await add(cushion);
    expect((await applyCoupon({ couponCode: 'nonsense' })).error?.message).toContain('isn’t valid');

    expect((await applyCoupon({ couponCode: 'HOME50' })).success).toBe(true);
    expect(cart().cartMeta?.couponError).toBeTruthy();
    await add(sofa);
    expect(cart().cartMeta).toMatchObject({ couponDiscount: 50 });
    expect(cart().cartMeta?.couponError).toBeUndefined();
    await removeCoupon();
    expect(cart().cartMeta?.couponDiscount).toBe(0);

    await applyCardPromotion({ bin: '455701' });
    expect(cart().cartMeta?.couponDiscount).toBeGreaterThan(0);
  });

  test('a gift card, points and the wallet each pay part of the total', async () => {
    signIn();
    await add(sofa);
    const price = cart().grandTotal ?? 0;

    const card = await validateGiftCard({ giftCardNumber: 'VG1000000002' });
    const pin = { giftCardNumber: 'VG1000000002', pin: '2468' };
    expect((await validateGiftCardPin(pin)).data?.giftVoucherNumber).toBe('VG1000000002');
    await updateGiftCardInformation(card.data ?? {});
    await setTovraRewardInformation('7100045521', true);
    await setWalletAmountToTheCart({ isApplied: true, walletId: 'W-AE-1001' });

    const { giftCard, tovraReward, wallet, grandTotal } = cart();
    const parts = [giftCard, tovraReward, wallet].map((part) => part?.redeemedAmount ?? 0);
    expect(parts.every((part) => part > 0)).toBe(true);
    expect(grandTotal).toBeCloseTo(price - parts.reduce((sum, part) => sum + part, 0), 2);
    expect(store.getState().cart.paymentLoading).toBe(false);

    // Opening the checkout on another device only queries the points.
    await setTovraRewardInformation('7100045521');
    expect(cart().tovraReward?.isApplied).toBe(true);

    await updateGiftCardInformation();
    expect(cart().giftCard?.giftVoucherNumber).toBeUndefined();
  });

  test('the wallet and the saved cards belong to the store country', async () => {
    signIn();
    const mobileIn = (code: string, mobile: string) => ({ code, data: { basicInfo: { mobile } } });
    store.dispatch(
      setUserProfile({
        _id: 'demo-layla',
        country: [mobileIn('bh', '33123456'), mobileIn('ae', '501234567')],
      } as never),
    );
    expect((await checkWalletBalance()).data).toMatchObject({ walletId: 'W-AE-1001' });

    const saved = (await getCards()).data ?? [];
    expect(saved.length).toBeGreaterThan(0);
    expect((await deleteCards(saved[0]?._id ?? '')).success).toBe(true);
    expect((await getCards()).data).toHaveLength(saved.length - 1);
    expect((await deleteCards('unknown')).success).toBe(false);
  });
});

describe('orders', () => {
  async function checkOut(paymentMethodCode: string) {
    await add(cushion, 2);
    await saveAddressInfoToCart({ shippingAddress: home });
    await setEmailToGuestCart('huda@example.com');
    await setPaymentMethodToCart({ paymentMethodCode });
    return placeOrder({ cardInfo: { cardNo: '5123450000000008' } });
  }

  test('an order is placed with its address, delivery time and payment method', async () => {
    await add(sofa);
    await setDeliveryMathod('duduzov');
    await saveAddressInfoToCart({ shippingAddress: home });
    expect(cart().shippingAddress).toMatchObject({ city: 'Dubai', trn: '100200300' });

    await calculateShipments();
    const [shipment] = cart().shipment?.items ?? [];
    const { dateId, times } = shipment?.dates?.[0] ?? {};
    const { timeId = '', timeLabel } = times?.[0] ?? {};
    await setShipmentTimeAction({ shipmentId: shipment?.shipmentId ?? '', timeId: timeId ?? '' });
    expect(cart().shipment?.items?.[0]?.selected).toMatchObject({ dateId, timeLabel });

    const order = await checkOut('cashondelivery');
    expect(order).toEqual({ success: true, data: expect.any(String), error: null });
    await viewCart();
    expect(quantities()).toBeUndefined();
    expect((await add(cushion)).success).toBe(true);
    expect(store.getState().auth.guestToken).toBe(cart()._id);
  });

  test('an unpaid order returns its items to the cart with one request', async () => {
    const { data: token } = await checkOut('payfort');
    clearCurrentCartData();

    const requests = jest.spyOn(globalThis, 'fetch');
    await restoreCart(token ?? '');
    expect(requests).toHaveBeenCalledTimes(1);
    expect(quantities()).toEqual([[cushion, 2]]);
    expect(store.getState().auth.guestToken).toBe(cart()._id);
  });

  test.each([undefined, layla])(
    'restoring a cart keeps what the current one has more of, as far as it’s in stock: %s',
    async (email) => {
      if (email) signIn(email);
      const lamp = skuOf('table-lamp', 'sage');
      const { data: token } = await checkOut('payfort');
      clearCurrentCartData();
      await add(cushion, 1);
      await add(sofa, 2);
      await add(lamp);
      deductStock(backend.shop, lamp, 'ae', stockOf(backend.shop, lamp, 'ae'));
      await viewCart();

      await restoreCart(token ?? '');
      expect(quantities()).toEqual([
        [cushion, 2],
        [sofa, 2],
      ]);
    },
  );

  test.each<Partial<Fault>>([
    { kind: 'empty' },
    { kind: 'down' },
    { kind: 'refuse', message: NO_ACTIVE_CART },
  ])('a cart that can’t be restored leaves the current one unchanged: %j', async (fault) => {
    const { data: token } = await checkOut('payfort');
    clearCurrentCartData();
    await add(sofa);
    backend.faults.set({ service: 'cart', operation: 'restoreCart', times: 1, ...fault } as Fault);
    expect((await restoreCart(token ?? '')).success).toBe(false);
    expect(quantities()).toEqual([[sofa, 1]]);

    await restoreCart(token ?? '');
    expect(quantities()).toEqual([
      [cushion, 2],
      [sofa, 1],
    ]);
  });

  test('a change of the country names the items that aren’t available there', async () => {
    const show = jest.spyOn(toast, 'show');
    const vase = skuOf('vase', 'white');
    fillCart(backend.shop, { items: { [sofa]: 1, [vase]: 1 } });
    signIn();
    await viewCart();
    store.dispatch(setCountry('qa'));
    await viewCart();
    expect(quantities()).toEqual([[sofa, 1]]);
    expect(show.mock.lastCall?.[0]).toMatchObject({
      text1: expect.stringMatching(/it isn’t available in Qatar: .*Vase/),
    });
  });
});
