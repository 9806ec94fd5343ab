import type { introspection_types as Types } from '#/core/graphql/generated/cart';

import { text } from '../../data/text';
import type { RequestContext } from '../../http/requestContext';
import { graphqlService } from '../../http/graphql';
import type { SchemaType } from '../../http/graphql';
import { findCart, mergeCarts, findOrCreateCart } from '../../shop/cart';
import type { Cart } from '../../shop/cart';
import { placeOrder, restoreCart, unpaidOrderOf } from '../../shop/cart/checkout';
import { findBankOffer, findCoupon } from '../../shop/cart/coupons';
import { withoutGifts } from '../../shop/cart/gift';
import { applyGiftCard } from '../../shop/cart/giftCards';
import {
  changeDeliveryMethod,
  dropUnavailableLines,
  upsertCartLine,
  removeLine,
} from '../../shop/cart/lines';
import { deliveryMethodsFor } from '../../shop/cart/shipping';
import { calculateTotals, tryCoupon } from '../../shop/cart/totals';
import { requireCustomer } from '../../shop/customers';
import { tokenOf } from '../../shop/orders';
import { orderGiftCard } from '../../shop/orders/giftCards';
import { ApiError } from '../../shop/state';
import { storesIn } from '../../shop/stores';
import { readAddress, readEmail, readGiftCard, readItem, readAdditionalInfo } from './input';
import { toCartRecord } from './record';

type Token = { cartToken?: string | null };
type Input<Name extends keyof Types> = { input: SchemaType<Types, Name> };

/** A change to the shopper's open cart, answered with the whole of it. */
const changing =
  <Args>(change: (cart: Cart, args: Args, call: RequestContext) => void) =>
  (args: Args, call: RequestContext) => {
    const { cartToken, input } = args as Token & { input?: Token };
    const cart = findCart(call, cartToken ?? input?.cartToken);
    change(cart, args, call);
    return toCartRecord(cart, call);
  };

/** Some changes come as queries: the app sends them so. */
export const cartService = graphqlService<Types>('cart', {
  Query: {
    viewCart: changing<Token>(() => {}),

    setEmailToGuestCart: changing<Token & { email: string }>((cart, { email }) => {
      cart.email = readEmail(email);
    }),

    removeCoupon: (args: Token, call) => {
      const cart = changing<Token>((each) => void delete each.coupon)(args, call);
      return { success: true, message: 'Coupon removed', cart };
    },

    calculateShipments: changing<Token>((cart) => {
      cart.times ??= {};
    }),
  },

  Mutation: {
    addToCart({ input }: Input<'AddToCartInput'>, call) {
      const cart = findOrCreateCart(call, input.cartToken);
      const before = { ...cart };
      try {
        for (const item of input.items ?? [])
          if (item) upsertCartLine(call.shop, cart, readItem(item));
      } catch (error) {
        Object.assign(cart, before);
        throw error;
      }
      return { success: true, message: 'Added to your cart', cart: toCartRecord(cart, call) };
    },

    removeFromCart: changing<Token & { itemId: string }>((cart, { itemId }, { shop }) =>
      removeLine(shop, cart, itemId),
    ),

    mergeCart: ({ cartToken }: { cartToken: string }, call) =>
      toCartRecord(mergeCarts(call, cartToken), call),

    applyCoupon({ input }: Input<'CouponInput'>, call) {
      const cart = findCart(call, input.cartToken);
      const coupon = findCoupon(input.couponCode ?? '', call.country);
      if (!coupon) throw new ApiError(texts.unknownCoupon);
      const error = tryCoupon(call.shop, cart, coupon.code ?? '')?.[call.language];
      return {
        success: !error,
        message: error ?? coupon.title[call.language],
        cart: toCartRecord(cart, call),
      };
    },

    /** Six digits bring a bank's offer, or show that there is none; fewer take it off. */
    applyCardPromotion({ input }: Input<'CardInput'>, call) {
      const cart = findCart(call, input.cartToken);
      const offer = findBankOffer(input.bin ?? '', call.country);
      cart.card = offer && (input.bin ?? undefined);
      return {
        success: true,
        message: offer?.title[call.language],
        cart: toCartRecord(cart, call),
      };
    },

    setShippingAddress: changing<Input<'AddShippingAddressInput'>>((cart, { input }, call) => {
      const { shippingAddress, deliveryMethodCode, clickAndCollectStoreCode } = input;
      if (deliveryMethodCode) chooseDelivery(cart, deliveryMethodCode, call);
      if (cart.delivery === 'clickandcollect') {
        const store = storesIn(call.country).find(({ code }) => code === clickAndCollectStoreCode);
        if (!store?.isClickCollect) throw new ApiError(texts.noStore);
        cart.storeCode = store.code;
      }
      cart.address = readAddress(shippingAddress ?? {});
      dropUnavailableLines(call.shop, cart);
    }),

    setDeliveryMethod: changing<Input<'DeliveryMethodInput'>>((cart, { input }, call) =>
      chooseDelivery(cart, input.methodCode ?? '', call),
    ),

    setShipmentSlot: changing<Input<'ShipmentSlotSetInputs'>>((cart, { input }, { shop }) => {
      const [wanted, time = ''] = input.timeId?.split(' ') ?? [];
      const shipment = calculateTotals(shop, cart).shipments.find(
        ({ id }) => id === input.shipmentId,
      );
      const open = shipment?.days.find(({ day, times }) => day === wanted && times.includes(time));
      if (!shipment || !open) throw new ApiError(texts.noSuchTime);
      const { day, isExpress } = open;
      cart.times = { ...cart.times, [shipment.id]: { day, time, isExpress } };
    }),

    setAssemblySupplierId: changing<Input<'AssemblySupplierIdInput'>>(
      (cart, { input }, { shop }) => {
        const sellers = calculateTotals(shop, cart).sellers.map(({ seller }) => seller.id);
        cart.assemblySellers = (input.ids ?? []).flatMap((id) =>
          id && sellers.includes(id) ? id : [],
        );
      },
    ),

    setPaymentMethodToCart: changing<Token & { paymentMethodCode: string }>(
      (cart, { paymentMethodCode: code }, { shop }) => {
        const before = cart.payment;
        cart.payment = code;
        if (calculateTotals(shop, cart).payment) return;
        cart.payment = before;
        throw new ApiError(texts.noSuchPayment);
      },
    ),

    setGiftCardInformation: changing<Input<'GiftCardInputs'>>((cart, { input }, call) => {
      const number = input.giftVoucherNumber;
      if (number) applyGiftCard(call, cart, number);
      else delete cart.giftCard;
    }),

    setTovraRewardInformation: changing<Input<'TovraRewardInput'>>((cart, { input }, call) => {
      const { loyalty } = requireCustomer(call);
      if (!loyalty || loyalty.number !== input.tovraNumber) {
        throw new ApiError('This membership is not yours');
      }
      cart.usesPoints = Boolean(input.isApplied);
    }),

    setWalletInformation: changing<Input<'WalletInputs'>>((cart, { input }, call) => {
      const wallet = requireCustomer(call).wallets[call.country];
      if (wallet?.number !== input.walletId) throw new ApiError('This wallet is not yours');
      cart.usesWallet = Boolean(input.isApplied);
    }),

    /** Whoever asks again because no answer came gets the order that was made the first time. */
    placeOrder: ({ cartToken, additionalInfo }: Token & { additionalInfo?: string }, call) => ({
      token: tokenOf(
        unpaidOrderOf(call, cartToken) ??
          placeOrder(
            call,
            findCart(call, cartToken),
            call.language,
            readAdditionalInfo(additionalInfo),
          ),
      ),
    }),

    restoreCart({ orderToken }: { orderToken: string }, call) {
      const cart = restoreCart(call, orderToken);
      return cart ? toCartRecord(cart, call) : null;
    },

    placeGiftCardOrder: ({ input }: Input<'AddGiftCardItem'>, call) => ({
      token: tokenOf(orderGiftCard(call, readGiftCard(input, call))),
    }),
  },
});

const texts = {
  unknownCoupon: text('This coupon code isn’t valid', 'رمز القسيمة غير صالح'),
  noStore: text('Please choose a pickup store', 'يرجى اختيار متجر لاستلام طلبك'),
  noSuchTime: text('The requested delivery time isn’t available', 'وقت التوصيل المطلوب غير متاح'),
  noSuchPayment: text(
    'This payment method isn’t available for your order',
    'طريقة الدفع هذه غير متاحة لطلبك',
  ),
  noSuchDelivery: text(
    'This delivery method isn’t available for your order',
    'طريقة التوصيل هذه غير متاحة لطلبك',
  ),
};

function chooseDelivery(cart: Cart, code: string, { shop }: RequestContext) {
  const delivery = deliveryMethodsFor(shop, withoutGifts(cart.lines)).find((each) => each === code);
  if (!delivery) throw new ApiError(texts.noSuchDelivery);
  changeDeliveryMethod(cart, delivery);
  dropUnavailableLines(shop, cart);
}
