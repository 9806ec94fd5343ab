import { getAssemblySellerIds } from '#/core/cart';
import { DEFAULT_SELLER } from '#/core/constants/limits';
import { VL_ONLINE_GUEST_TOKEN } from '#/core/constants/storageKeys';
import { store } from '#/core/store';
import { setLogout, setUserProfile, setUserToken } from '#/core/store/auth';
import { setCartData } from '#/core/store/checkout';
import { wait } from '#/core/wait';

import { skuOf } from '../../../backend/data/products';
import { allProducts, stockOf } from '../../../backend/shop/catalogue';
import { upsertCartLine } from '../../../backend/shop/cart/lines';
import { buy, fillCart, guestAddress, testBackend } from '../../../backend/testing';
import { clearCurrentCartData } from '../session';
import {
  addToCartCustomer,
  applyCardPromotion,
  applyCoupon,
  calculateShipments,
  checkWalletBalance,
  deleteCards,
  getCards,
  toAddToCartItem,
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

  test('adding replaces the quantity, or increases it with addToExisting', async () => {
    await add(cushion, 3);
    const addOneMore = () =>
      addToCartCustomer({ items: [{ sku: cushion, qty: 1 }] }, { quantityMode: 'increase' });
    await Promise.all([addOneMore(), addOneMore()]);
    expect(quantities()).toEqual([[cushion, 5]]);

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

  test.each([
    [layla, 'refuse'],
    [undefined, 'refuse'],
    [undefined, 'down'],
  ] as const)(
    'adding increases the displayed quantity if the current one can’t be loaded: %s, %s',
    async (email, kind) => {
      if (email) signIn(email);
      await add(cushion, 5);
      backend.faults.set({ service: 'cart', operation: 'viewCart', kind });
      const addOneMore = (expectedCartId?: string | null) =>
        addToCartCustomer(
          { items: [{ sku: cushion, qty: 1 }] },
          { quantityMode: 'increase', expectedCartId },
        );
      await addOneMore();
      await addOneMore(cart()._id);
      expect(quantities()).toEqual([[cushion, 7]]);
    },
  );

  test('a guest’s cart isn’t replaced if it can’t be loaded, and adding to it fails', async () => {
    await add(cushion);
    backend.faults.set({ service: 'cart', kind: 'refuse', times: 2 });
    expect((await add(sofa)).success).toBe(false);
    await viewCart();
    expect(quantities()).toEqual([[cushion, 1]]);
  });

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

  test('a customer without a cart sees an empty one and can add items', async () => {
    signIn();
    backend.faults.set({ service: 'cart', operation: 'viewCart', kind: 'empty' });
    expect((await viewCart()).success).toBe(true);
    expect((await add(cushion)).success).toBe(true);
    expect(quantities()).toEqual([[cushion, 1]]);
  });

  test('a new quantity is merged with changes made on another device', async () => {
    signIn();
    await add(cushion);
    const changeOnOtherDevice = (qty: number) =>
      fillCart(backend.shop, { items: { [cushion]: qty } });
    changeOnOtherDevice(5);
    await addToCartCustomer({ items: [{ sku: cushion, qty: 1 }] }, { quantityMode: 'increase' });
    expect(quantities()).toEqual([[cushion, 6]]);
    changeOnOtherDevice(8);
    await add(cushion, 5);
    expect(quantities()).toEqual([[cushion, 7]]);
    changeOnOtherDevice(0);
    await add(cushion, 7);
    expect(quantities()).toEqual([[cushion, 7]]);
  });

  test('a product that was removed on another device can be added again', async () => {
    signIn();
    await add(sofa);
    await add(cushion);
    fillCart(backend.shop, { items: { [cushion]: 0 } });
    const now = Date.now();
    const clock = jest.spyOn(Date, 'now').mockImplementation(() => now + 60_000);
    await addToCartCustomer({ items: [{ sku: cushion, qty: 1 }] }, { quantityMode: 'increase' });
    clock.mockRestore();
    expect(quantities()).toEqual([
      [sofa, 1],
      [cushion, 1],
    ]);
  });

  test.each([
    ['curtain', { before: [], there: [0], here: [1], after: [0, 1] }],
    ['curtain', { before: [0, 1], there: [1], here: [0], after: [] }],
    // A desk can only have one service.
    ['desk', { before: [], there: [0], here: [1], after: [1] }],
    ['desk', { before: [0], there: [1], here: [0], after: [1] }],
  ])(
    'services selected on two devices are merged: %s %j',
    async (kind, { before, there, here, after }) => {
      signIn();
      const { sku, installation } = allProducts(backend.shop).find((each) => each.kind === kind)!;
      const services = (indexes: number[]) =>
        indexes.map((index) => installation!.options[index]!.sku);
      const select = (indexes: number[]) =>
        addToCartCustomer({ items: [{ sku, qty: 1, options: services(indexes) }] });
      await select(before);
      upsertCartLine(backend.shop, fillCart(backend.shop, { items: {} }), {
        sku,
        qty: 1,
        options: services(there),
      });
      await select(here);
      expect(toAddToCartItem(cart().items![0]!).options).toEqual(services(after));
    },
  );

  test('assembly sellers selected on two devices are merged', async () => {
    signIn();
    await addToCartCustomer({
      items: [skuOf('desk', 'oak'), skuOf('dressing-table', 'white')].map((sku) => ({
        sku,
        qty: 1,
      })),
    });
    const selectOnOtherDevice = (assembly: string[]) =>
      fillCart(backend.shop, { items: {}, assemblySellers: assembly });
    selectOnOtherDevice([DEFAULT_SELLER]);
    await setSupplierIdsForAssemblyCharges({ ids: ['RML'] });
    expect(getAssemblySellerIds(cart())).toEqual([DEFAULT_SELLER, 'RML']);
    selectOnOtherDevice(['RML']);
    await setSupplierIdsForAssemblyCharges({ ids: [DEFAULT_SELLER] });
    expect(getAssemblySellerIds(cart())).toEqual([]);
  });

  test.each([
    ['the next cart has other items', { [sofa]: 1 }],
    ['there is no next cart yet', {}],
  ])(
    'a quantity can’t be changed once the cart was ordered on another device: %s',
    async (_, items) => {
      signIn();
      await add(cushion, 2);
      buy(backend.shop, { items: { [sofa]: 1 } });
      fillCart(backend.shop, { items });
      if (!items[sofa])
        backend.faults.set({ service: 'cart', operation: 'viewCart', kind: 'empty' });
      const { error } = await add(cushion, 1);
      expect(error?.message).toContain('ordered the items in this cart on another device');
      expect(quantities() ?? []).toEqual(Object.entries(items));
      expect((await add(cushion, 1)).success).toBe(true);
    },
  );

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

  test('a guest whose cart has expired gets a new one', async () => {
    await add(cushion);
    backend.reset();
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

  test.each([
    ['lost', true],
    ['empty', false],
  ] as const)('a lost or empty response is checked against the cart: %s', async (kind, isSaved) => {
    await add(sofa);
    const { data } = await calculateShipments();
    const [shipment] = data?.shipment?.items ?? [];
    const slot = {
      shipmentId: String(shipment?.shipmentId),
      timeId: String(shipment?.dates?.[0]?.times?.[0]?.timeId),
    };
    for (const select of [
      () => setShipmentTimeAction(slot),
      () => setPaymentMethodToCart({ paymentMethodCode: 'cashondelivery' }),
    ]) {
      backend.faults.set({ service: 'cart', kind, times: 1 });
      expect((await select()).success).toBe(isSaved);
    }
  });

  test('an addition or removal whose response was lost isn’t repeated', async () => {
    await add(cushion);
    const [line] = cart().items ?? [];
    const addOneMore = () =>
      addToCartCustomer({ items: [{ sku: cushion, qty: 1 }] }, { quantityMode: 'increase' });
    const adding = { service: 'cart', operation: 'addToCart' };
    backend.faults.set({ ...adding, kind: 'lost', times: 1 });
    expect((await addOneMore()).success).toBe(true);
    expect(quantities()).toEqual([[cushion, 2]]);

    backend.faults.set({ ...adding, kind: 'down', times: 1 });
    expect((await addOneMore()).success).toBe(false);
    expect(quantities()).toEqual([[cushion, 2]]);

    backend.faults.set({ ...adding, kind: 'lost' });
    backend.faults.set({
      service: 'cart',
      operation: 'viewCart',
      kind: 'slow',
      delayMs: 0,
      times: 1,
    });
    backend.faults.set({ service: 'cart', operation: 'viewCart', kind: 'down', times: 1 });
    expect((await addOneMore()).success).toBe(false);
    backend.faults.clear();
    expect((await addOneMore()).success).toBe(true);
    expect(quantities()).toEqual([[cushion, 3]]);

    backend.faults.set({ service: 'cart', kind: 'lost', times: 1 });
    expect((await removeItemFromCart({ itemId: line?._id ?? '' })).success).toBe(true);
    expect(quantities()).toEqual([]);
  });

  test('an empty cart response doesn’t clear the current cart', async () => {
    signIn();
    await add(cushion, 3);
    await setTovraRewardInformation('7100045521', true);
    const addOneMore = () =>
      addToCartCustomer({ items: [{ sku: cushion, qty: 1 }] }, { quantityMode: 'increase' });
    for (const request of [addOneMore, () => setTovraRewardInformation('7100045521')]) {
      backend.faults.set({ service: 'cart', operation: 'viewCart', kind: 'empty', times: 1 });
      expect((await request()).success).toBe(true);
    }
    expect(quantities()).toEqual([[cushion, 4]]);
    expect(cart().tovraReward?.isApplied).toBe(true);
  });

  test('a lost response is checked for the right size of a made-to-measure product', async () => {
    const { sku } = allProducts(backend.shop).find(({ cutToSize }) => cutToSize === 'mattress')!;
    const setQuantity = (width: number, qty: number) =>
      addToCartCustomer({ items: [{ sku, qty, length: 200, width, uom: 'cm-sqm' }] });
    await setQuantity(120, 1);
    for (const [qty, widths] of [
      [1, [120, 140]],
      [0, [120]],
    ] as const) {
      backend.faults.set({ service: 'cart', operation: 'addToCart', kind: 'lost', times: 1 });
      expect((await setQuantity(140, qty)).success).toBe(true);
      expect(cart().items?.map(({ width }) => width)).toEqual(widths);
    }
  });

  test('if the session expires, new items go to a guest cart, but quantity changes are dropped', async () => {
    store.dispatch(setUserToken('expired'));
    expect((await add(cushion, 2)).success).toBe(true);
    expect(store.getState().auth).toMatchObject({ isGuest: true, guestToken: cart()._id });
    expect(quantities()).toEqual([[cushion, 2]]);

    signIn();
    store.dispatch(setCartData({ _id: 'own', items: [{ sku: cushion, qty: 2 }] as never }));
    store.dispatch(setUserToken('expired'));
    expect((await add(cushion, 3)).success).toBe(false);
    expect(cart()).toEqual({});
  });

  test('items with an expected cart ID aren’t added to any other cart', async () => {
    signIn();
    await add(sofa);
    const expectedCartId = cart()._id;
    store.dispatch(setUserToken('expired'));
    for (const sku of [skuOf('plant', 'cactus'), skuOf('vase', 'white')]) {
      const result = await addToCartCustomer({ items: [{ sku, qty: 1 }] }, { expectedCartId });
      expect(result.success).toBe(false);
    }
    expect(cart()).toEqual({});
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
  test('the guest cart is merged into the customer’s, and a failed merge is retried on the next load', async () => {
    await add(cushion, 2);
    signIn();
    await add(sofa);
    backend.faults.set({ service: 'cart', operation: 'mergeCart', kind: 'down', times: 1 });
    expect((await mergeCarts()).success).toBe(false);

    await viewCart();
    expect(quantities()).toEqual(
      expect.arrayContaining([
        [cushion, 2],
        [sofa, 1],
      ]),
    );
    expect(await VL_ONLINE_GUEST_TOKEN.get()).toBeUndefined();
  });

  test('an emptied guest cart is dropped if the service refuses to merge it', async () => {
    await add(cushion);
    await removeItemFromCart({ itemId: cart().items?.[0]?._id ?? '' });
    signIn();
    backend.faults.set({ service: 'cart', operation: 'mergeCart', kind: 'refuse' });
    await viewCart();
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

  test('a bank offer that would leave nothing to pay by card is removed', async () => {
    await add(sofa);
    const total = cart().grandTotal;
    const { fetch } = globalThis;
    globalThis.fetch = async (...request) => {
      const response = await fetch(...request);
      if (!String(request[1]?.body).includes('455701')) return response;
      const body = (await response.text()).replace(
        '"availablePaymentMethods":[',
        '$&{"code":"free"},',
      );
      return new Response(body, response);
    };
    expect((await applyCardPromotion({ bin: '455701' })).success).toBe(true);
    expect(cart().grandTotal).toBe(total);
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

  test('an unpaid order returns its items to the cart', async () => {
    const { data: token } = await checkOut('payfort');
    clearCurrentCartData();

    await restoreCart(token ?? '');
    expect(quantities()).toEqual([[cushion, 2]]);
    expect(store.getState().auth.guestToken).toBe(cart()._id);
  });
});
