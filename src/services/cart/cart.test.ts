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
  test('two first adds at once make one cart, which the device remembers', async () => {
    await Promise.all([add(cushion, 2), add(sofa)]);
    expect(quantities()).toEqual([
      [cushion, 2],
      [sofa, 1],
    ]);
    const { guestToken } = store.getState().auth;
    expect(guestToken).toBe(cart()._id);
    expect(await VL_ONLINE_GUEST_TOKEN.get()).toBe(guestToken);
  });

  test('a slow answer does not bring back an older cart', async () => {
    await add(cushion);
    backend.faults.set({ service: 'cart', kind: 'slow', delayMs: 50, times: 1 });
    await Promise.all([add(cushion, 2), add(cushion, 3)]);
    expect(quantities()).toEqual([[cushion, 3]]);
  });

  test('a quantity is what the line is to have, or comes on top of it', async () => {
    await add(cushion, 3);
    const onTop = () =>
      addToCartCustomer({ items: [{ sku: cushion, qty: 1 }] }, { addToExisting: true });
    await Promise.all([onTop(), onTop()]);
    expect(quantities()).toEqual([[cushion, 5]]);

    const [line] = cart().items ?? [];
    await removeItemFromCart({ itemId: line?._id ?? '' });
    expect(quantities()).toEqual([]);
  });

  test.each([layla, undefined])(
    'what a cart holds that did not load is kept: %s',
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

  test('what is out of stock is refused in words, and the cart stays', async () => {
    await add(cushion);
    const left = stockOf(backend.shop, cushion, 'ae');
    expect(await add(cushion, left + 1)).toMatchObject({
      success: false,
      error: { message: expect.stringContaining('requested quantity') },
    });
    expect(quantities()).toEqual([[cushion, 1]]);
  });

  test('a shopper of whom no cart is known has an empty one, and fills it', async () => {
    signIn();
    backend.faults.set({ service: 'cart', operation: 'viewCart', kind: 'empty' });
    expect((await viewCart()).success).toBe(true);
    expect((await add(cushion)).success).toBe(true);
    expect(quantities()).toEqual([[cushion, 1]]);
  });

  test('what another device has put into the cart stays, whatever is changed here', async () => {
    signIn();
    await add(cushion);
    const elsewhere = (qty: number) => fillCart(backend.shop, { items: { [cushion]: qty } });
    elsewhere(5);
    await addToCartCustomer({ items: [{ sku: cushion, qty: 1 }] }, { addToExisting: true });
    expect(quantities()).toEqual([[cushion, 6]]);
    elsewhere(8);
    await add(cushion, 5);
    expect(quantities()).toEqual([[cushion, 7]]);
    elsewhere(0);
    await add(cushion, 7);
    expect(quantities()).toEqual([[cushion, 7]]);
  });

  test.each([
    ['curtain', { before: [], there: [0], here: [1], after: [0, 1] }],
    ['curtain', { before: [0, 1], there: [1], here: [0], after: [] }],
    // A desk takes one service alone.
    ['desk', { before: [], there: [0], here: [1], after: [1] }],
    ['desk', { before: [0], there: [1], here: [0], after: [1] }],
  ])(
    'services of a line that were changed on another device stay so: %s %j',
    async (kind, { before, there, here, after }) => {
      signIn();
      const { sku, installation } = allProducts(backend.shop).find((each) => each.kind === kind)!;
      const services = (places: number[]) => places.map((at) => installation!.options[at]!.sku);
      const choose = (places: number[]) =>
        addToCartCustomer({ items: [{ sku, qty: 1, options: services(places) }] });
      await choose(before);
      upsertCartLine(backend.shop, fillCart(backend.shop, { items: {} }), {
        sku,
        qty: 1,
        options: services(there),
      });
      await choose(here);
      expect(toAddToCartItem(cart().items![0]!).options).toEqual(services(after));
    },
  );

  test('sellers whose assembly was chosen on another device stay, or stay out', async () => {
    signIn();
    await addToCartCustomer({
      items: [skuOf('desk', 'oak'), skuOf('dressing-table', 'white')].map((sku) => ({
        sku,
        qty: 1,
      })),
    });
    const elsewhere = (assembly: string[]) =>
      fillCart(backend.shop, { items: {}, assemblySellers: assembly });
    elsewhere([DEFAULT_SELLER]);
    await setSupplierIdsForAssemblyCharges({ ids: ['RML'] });
    expect(getAssemblySellerIds(cart())).toEqual([DEFAULT_SELLER, 'RML']);
    elsewhere(['RML']);
    await setSupplierIdsForAssemblyCharges({ ids: [DEFAULT_SELLER] });
    expect(getAssemblySellerIds(cart())).toEqual([]);
  });

  test.each([
    ['which is empty', undefined],
    ['or before there is one', 'empty'],
  ] as const)('a line is not changed in the cart after an ordered one, %s', async (_, kind) => {
    signIn();
    await add(cushion, 2);
    buy(backend.shop, { items: { [sofa]: 1 } });
    if (kind) backend.faults.set({ service: 'cart', operation: 'viewCart', kind });
    const { error } = await add(cushion, 1);
    expect(error?.message).toContain('ordered the items in this cart on another device');
    expect(quantities() ?? []).toEqual([]);
    expect((await add(cushion, 1)).success).toBe(true);
  });

  test('a refusal shows what another device has put into the cart', async () => {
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

  test('a guest whose cart has expired goes on with a new one', async () => {
    await add(cushion);
    backend.reset();
    expect((await add(sofa)).success).toBe(true);
    expect(quantities()).toEqual([[sofa, 1]]);
    expect(store.getState().auth.guestToken).toBe(cart()._id);
  });
});

describe('a service that fails', () => {
  test.each(['down', 'nonsense', 'refuse'] as const)('%s: the cart stays', async (kind) => {
    await add(cushion);
    backend.faults.set({ service: 'cart', kind });
    for (const action of [
      viewCart,
      calculateShipments,
      updateGiftCardInformation,
      removeCoupon,
      () => add(sofa),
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
  ] as const)('the cart tells whether a choice was made: %s', async (kind, isMade) => {
    await add(sofa);
    const { data } = await calculateShipments();
    const [shipment] = data?.shipment?.items ?? [];
    const slot = {
      shipmentId: String(shipment?.shipmentId),
      timeId: String(shipment?.dates?.[0]?.times?.[0]?.timeId),
    };
    for (const choose of [
      () => setShipmentTimeAction(slot),
      () => setPaymentMethodToCart({ paymentMethodCode: 'cashondelivery' }),
    ]) {
      backend.faults.set({ service: 'cart', kind, times: 1 });
      expect((await choose()).success).toBe(isMade);
    }
  });

  test('a change whose answer got lost is seen in the cart, and not made twice', async () => {
    await add(cushion);
    const [line] = cart().items ?? [];
    const onTop = () =>
      addToCartCustomer({ items: [{ sku: cushion, qty: 1 }] }, { addToExisting: true });
    const adding = { service: 'cart', operation: 'addToCart' };
    backend.faults.set({ ...adding, kind: 'lost', times: 1 });
    expect((await onTop()).success).toBe(true);
    expect(quantities()).toEqual([[cushion, 2]]);

    backend.faults.set({ ...adding, kind: 'down', times: 1 });
    expect((await onTop()).success).toBe(false);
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
    expect((await onTop()).success).toBe(false);
    backend.faults.clear();
    expect((await onTop()).success).toBe(true);
    expect(quantities()).toEqual([[cushion, 3]]);

    backend.faults.set({ service: 'cart', kind: 'lost', times: 1 });
    expect((await removeItemFromCart({ itemId: line?._id ?? '' })).success).toBe(true);
    expect(quantities()).toEqual([]);
  });

  test('one answer without a cart takes nothing off the one that is there', async () => {
    signIn();
    await add(cushion, 3);
    await setTovraRewardInformation('7100045521', true);
    const onTop = () =>
      addToCartCustomer({ items: [{ sku: cushion, qty: 1 }] }, { addToExisting: true });
    for (const ask of [onTop, () => setTovraRewardInformation('7100045521')]) {
      backend.faults.set({ service: 'cart', operation: 'viewCart', kind: 'empty', times: 1 });
      expect((await ask()).success).toBe(true);
    }
    expect(quantities()).toEqual([[cushion, 4]]);
    expect(cart().tovraReward?.isApplied).toBe(true);
  });

  test('a line whose answer got lost is told from its other sizes, also when it has gone', async () => {
    const { sku } = allProducts(backend.shop).find(({ cutToSize }) => cutToSize === 'mattress')!;
    const put = (width: number, qty: number) =>
      addToCartCustomer({ items: [{ sku, qty, length: 200, width, uom: 'cm-sqm' }] });
    await put(120, 1);
    for (const [qty, left] of [
      [1, [120, 140]],
      [0, [120]],
    ] as const) {
      backend.faults.set({ service: 'cart', operation: 'addToCart', kind: 'lost', times: 1 });
      expect((await put(140, qty)).success).toBe(true);
      expect(cart().items?.map(({ width }) => width)).toEqual(left);
    }
  });

  test('a session that ends while something is added leaves it in a guest’s cart', async () => {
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

  test('what an offer of the cart asks for goes into no other cart', async () => {
    signIn();
    await add(sofa);
    const onlyIn = cart()._id;
    store.dispatch(setUserToken('expired'));
    for (const sku of [skuOf('plant', 'cactus'), skuOf('vase', 'white')]) {
      const answer = await addToCartCustomer(
        { items: [{ sku, qty: 1 }] },
        { expectedCartId: onlyIn },
      );
      expect(answer.success).toBe(false);
    }
    expect(cart()).toEqual({});
  });

  test('a customer whom the service no longer knows is signed out, a late answer changes nothing', async () => {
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
  test('the guest cart joins the customer’s, at the next look if the first attempt fails', async () => {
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

  test('a cart that was not taken over is the guest’s again when the session ends', async () => {
    await add(cushion, 2);
    signIn();
    backend.faults.set({ service: 'cart', operation: 'mergeCart', kind: 'down', times: 1 });
    await mergeCarts();
    store.dispatch(setLogout());
    await viewCart();
    expect(quantities()).toEqual([[cushion, 2]]);
    expect(await VL_ONLINE_GUEST_TOKEN.get()).toBe(cart()._id);
  });

  test('a first add that is still under way is not lost', async () => {
    const adding = add(cushion);
    signIn();
    await Promise.all([adding, viewCart()]);
    expect(quantities()).toEqual([[cushion, 1]]);
  });
});

describe('what lowers the price', () => {
  test('coupons and bank offers', async () => {
    await add(cushion);
    expect((await applyCoupon({ couponCode: 'nonsense' })).error?.message).toContain('isn’t valid');

    expect((await applyCoupon({ couponCode: 'HOME50' })).success).toBe(true);
    expect(cart().cartMeta?.couponError).toBeTruthy();
    await add(sofa);
    expect(cart().cartMeta).toMatchObject({ couponDiscount: 50 });
    expect(cart().cartMeta?.couponError).toBeUndefined();
    await applyCoupon({ couponCode: 'WELCOME10' });
    await removeItemFromCart({ itemId: cart().items?.[1]?._id ?? '' });
    expect((await applyCoupon({ couponCode: 'HOME50' })).error?.message).toContain('Spend AED 500');
    expect(cart().coupon?.code).toBe('WELCOME10');
    await add(sofa);
    await removeCoupon();
    expect(cart().cartMeta?.couponDiscount).toBe(0);

    await applyCardPromotion({ bin: '455701' });
    expect(cart().cartMeta?.couponDiscount).toBeGreaterThan(0);
  });

  test('a gift card, points and the wallet pay a part each', async () => {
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

    // Another device that opens its checkout only asks for the points.
    await setTovraRewardInformation('7100045521');
    expect(cart().tovraReward?.isApplied).toBe(true);

    await updateGiftCardInformation();
    expect(cart().giftCard?.giftVoucherNumber).toBeUndefined();
  });

  test('wallet and cards are those of the store country', async () => {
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

describe('an order', () => {
  async function checkOut(paymentMethodCode: string) {
    await add(cushion, 2);
    await saveAddressInfoToCart({ shippingAddress: home });
    await setEmailToGuestCart('huda@example.com');
    await setPaymentMethodToCart({ paymentMethodCode });
    return placeOrder({ cardInfo: { cardNo: '5123450000000008' } });
  }

  test('goes out with its address, delivery time and payment', async () => {
    await add(sofa);
    await setDeliveryMathod('duduzov');
    await saveAddressInfoToCart({ shippingAddress: home });
    expect(cart().shippingAddress).toMatchObject({ city: 'Dubai', trn: '100200300' });

    await calculateShipments();
    const [shipment] = cart().shipment?.items ?? [];
    const timeId = shipment?.dates?.[0]?.times?.[0]?.timeId ?? '';
    await setShipmentTimeAction({ shipmentId: shipment?.shipmentId ?? '', timeId });
    expect(cart().shipment?.items?.[0]?.selected?.timeId).toBe(timeId);

    const order = await checkOut('cashondelivery');
    expect(order).toEqual({ success: true, data: expect.any(String), error: null });
    expect((await viewCart()).success).toBe(false);
    expect(store.getState().auth.guestToken).toBeUndefined();
  });

  test('that is not paid gives its cart back', async () => {
    const { data: token } = await checkOut('payfort');
    clearCurrentCartData();

    await restoreCart(token ?? '');
    expect(quantities()).toEqual([[cushion, 2]]);
    expect(store.getState().auth.guestToken).toBe(cart()._id);
  });
});
