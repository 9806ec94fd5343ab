/*
 * Answers the cart's GraphQL operations by turning their arguments into calls to the shop code. A
 * typical resolver finds the cart for the request, changes it in place and returns a fresh record
 * with new totals. Inputs are converted by the readers in the input module, and choices that
 * depend on the cart's contents are checked against what the shop offers at that moment. Adding an
 * item can create a cart, while merging and restoring get theirs from the shop's own functions.
 */
import type { introspection_types as Types } from '#/core/graphql/generated/cart';

import { text } from '../../data/text';
import type { RequestContext } from '../../http/requestContext';
import { graphqlService } from '../../http/graphql';
import type { SchemaType } from '../../http/graphql';
import { findCart, mergeCarts, findOrCreateCart } from '../../shop/cart';
import type { Cart } from '../../shop/cart';
import { placeOrder, restoreCart } from '../../shop/cart/checkout';
import { findBankOffer, findCoupon } from '../../shop/cart/coupons';
import { applyGiftCard } from '../../shop/cart/giftCards';
import { changeDeliveryMethod, upsertCartLine, setCartLines } from '../../shop/cart/lines';
import { deliveryMethodsFor } from '../../shop/cart/shipping';
import { calculateTotals } from '../../shop/cart/totals';
import { requireCustomer } from '../../shop/customers';
import { tokenOf } from '../../shop/orders';
import { orderGiftCard } from '../../shop/orders/giftCards';
import { ApiError } from '../../shop/state';
import { storesIn } from '../../shop/stores';
import { readAddress, readGiftCard, readItem, readCardNumber } from './input';
import { toCartRecord } from './record';

type Token = { cartToken?: string | null };
/**
 * Shapes a resolver's arguments from the name of a generated input type.
 */
type Input<Name extends keyof Types> = { input: SchemaType<Types, Name> };

/** Creates a resolver that changes the current cart and returns it. */
const updateCart =
  <Args>(change: (cart: Cart, args: Args, context: RequestContext) => void) =>
  (args: Args, context: RequestContext) => {
    // Operations pass the cart token either directly or inside their input object. The direct one
    // wins if both are present.
    const { cartToken, input } = args as Token & { input?: Token };
    const cart = findCart(context, cartToken ?? input?.cartToken);
    // Runs synchronously, before the totals are calculated. An asynchronous change wouldn't be
    // awaited, so the record would miss it.
    change(cart, args, context);
    return toCartRecord(cart, context);
  };

/** Some mutations are declared as queries, because that’s how the app sends them. */
export const cartService = graphqlService<Types>('cart', {
  Query: {
    viewCart: updateCart<Token>(() => {}),

    setEmailToGuestCart: updateCart<Token & { email: string }>((cart, { email }) => {
      cart.email = email;
    }),

    removeCoupon: (args: Token, context) => {
      // void makes the callback return nothing, as the type of a change expects, instead of the
      // boolean result of delete.
      const cart = updateCart<Token>((each) => void delete each.coupon)(args, context);
      return { success: true, message: 'Coupon removed', cart };
    },

    calculateShipments: updateCart<Token>((cart) => {
      // An empty object marks shipments as requested. Times that were already chosen are kept when
      // the app asks again.
      cart.times ??= {};
    }),
  },

  Mutation: {
    addToCart({ input }: Input<'AddToCartInput'>, context) {
      // A shopper's first item arrives without a token, so a missing cart is created here, where
      // most other operations would reject it.
      const cart = findOrCreateCart(context, input.cartToken);
      // Items are applied in order, and a later one sees the lines left by those before it. Null
      // entries are skipped.
      for (const item of input.items ?? []) {
        if (item) upsertCartLine(context.shop, cart, readItem(item));
      }
      return { success: true, message: 'Added to your cart', cart: toCartRecord(cart, context) };
    },

    removeFromCart: updateCart<Token & { itemId: string }>((cart, { itemId }, { shop }) =>
      setCartLines(
        shop,
        cart,
        cart.lines.filter(({ _id }) => _id !== itemId),
      ),
    ),

    // The token names the guest's cart, and the context identifies the customer who receives it.
    mergeCart: ({ cartToken }: { cartToken: string }, context) =>
      toCartRecord(mergeCarts(context, cartToken), context),

    applyCoupon({ input }: Input<'CouponInput'>, context) {
      const cart = findCart(context, input.cartToken);
      const coupon = findCoupon(input.couponCode ?? '', context.country);
      if (!coupon) throw new ApiError(texts.unknownCoupon);
      // Stored before its conditions are known. A coupon below its minimum stays on the cart and
      // takes effect once enough is added.
      cart.coupon = coupon.code;
      const record = toCartRecord(cart, context);
      // Calculating the record is what checks the conditions, so the error is read from there and
      // decides between success and failure.
      const error = record.cartMeta?.couponError;
      return { success: !error, message: error ?? coupon.title[context.language], cart: record };
    },

    /** The first six digits of a card identify its bank. With fewer, the offer is removed. */
    applyCardPromotion({ input }: Input<'CardInput'>, context) {
      const cart = findCart(context, input.cartToken);
      const offer = findBankOffer(input.bin ?? '', context.country);
      // Without a matching offer this becomes undefined, which clears a card entered earlier.
      cart.card = offer && (input.bin ?? undefined);
      return {
        success: true,
        message: offer?.title[context.language],
        cart: toCartRecord(cart, context),
      };
    },

    setShippingAddress: updateCart<Input<'AddShippingAddressInput'>>((cart, { input }, context) => {
      const { shippingAddress, deliveryMethodCode, clickAndCollectStoreCode } = input;
      // Has to come first, because the next check depends on the method that is now set on the
      // cart.
      if (deliveryMethodCode) setDeliveryMethod(cart, deliveryMethodCode, context);
      // Pickup may also have been chosen in an earlier request, so a store is required even if
      // this one names no method.
      if (cart.delivery === 'clickandcollect') {
        const store = storesIn(context.country).find(
          ({ code }) => code === clickAndCollectStoreCode,
        );
        if (!store?.isClickCollect) throw new ApiError(texts.missingStore);
        cart.storeCode = store.code;
      }
      cart.address = readAddress(shippingAddress ?? {});
    }),

    setDeliveryMethod: updateCart<Input<'DeliveryMethodInput'>>((cart, { input }, context) =>
      setDeliveryMethod(cart, input.methodCode ?? '', context),
    ),

    setShipmentSlot: updateCart<Input<'ShipmentSlotSetInputs'>>((cart, { input }, { shop }) => {
      // An id such as "2020-01-01 09:00-13:00" splits into the day and the time range. A missing
      // id gives two empty strings, which match no offered slot.
      const [day = '', time = ''] = input.timeId?.split(' ') ?? [];
      // Calculated again so that the choice is compared with the times offered now, not with those
      // the app loaded earlier.
      const { shipments } = calculateTotals(shop, cart);
      const shipment = shipments.find(({ id }) => id === input.shipmentId);
      // An unknown shipment also ends up here, since the optional chain gives undefined. After
      // this check, the shipment is known to exist.
      if (!shipment?.days.some((each) => each.day === day && each.times.includes(time)))
        throw new ApiError(texts.unavailableTime);
      // Copies the other shipments' times, so each shipment keeps its own choice.
      cart.times = { ...cart.times, [shipment.id]: { day, time } };
    }),

    setAssemblySupplierId: updateCart<Input<'AssemblySupplierIdInput'>>((cart, { input }) => {
      // Replaces the whole selection. A missing or empty list deselects all sellers, and null ids
      // are dropped.
      cart.assemblySellers = (input.ids ?? []).flatMap((id) => id ?? []);
    }),

    setPaymentMethodToCart: updateCart<Token & { paymentMethodCode: string }>(
      (cart, { paymentMethodCode: code }, { shop }) => {
        // Tries the method on a copy. The totals return no payment if it isn't available, and the
        // cart then keeps its previous method.
        const { payment } = calculateTotals(shop, { ...cart, payment: code });
        if (!payment) throw new ApiError(texts.unavailablePayment);
        cart.payment = code;
      },
    ),

    setGiftCardInformation: updateCart<Input<'GiftCardInputs'>>((cart, { input }, context) => {
      // Only the number is used, so a balance sent by the app is ignored. Without a number, the
      // gift card is removed.
      const number = input.giftVoucherNumber;
      if (number) applyGiftCard(context, cart, number);
      else delete cart.giftCard;
    }),

    setTovraRewardInformation: updateCart<Input<'TovraRewardInput'>>((cart, { input }, context) => {
      const { loyalty } = requireCustomer(context);
      // The number has to match the signed-in customer's own membership, also when the points are
      // being switched off.
      if (!loyalty || loyalty.number !== input.tovraNumber) {
        throw new ApiError('This membership is not yours');
      }
      cart.usesPoints = Boolean(input.isApplied);
    }),

    setWalletInformation: updateCart<Input<'WalletInputs'>>((cart, { input }, context) => {
      // Wallets are kept by country, so the id has to be that of the wallet for the country of
      // this request.
      const wallet = requireCustomer(context).wallets[context.country];
      if (wallet?.number !== input.walletId) throw new ApiError('This wallet is not yours');
      cart.usesWallet = Boolean(input.isApplied);
    }),

    /** Not idempotent: a repeated request places another order, or finds no cart to order. */
    placeOrder: ({ cartToken, additionalInfo }: Token & { additionalInfo?: string }, context) => ({
      token: tokenOf(
        placeOrder(
          context,
          findCart(context, cartToken),
          context.language,
          readCardNumber(additionalInfo),
        ),
      ),
    }),

    // Takes the token of the order, not of a cart.
    restoreCart: ({ orderToken }: { orderToken: string }, context) =>
      toCartRecord(restoreCart(context, orderToken), context),

    // Gift cards are ordered directly from the input, without going through a cart.
    placeGiftCardOrder: ({ input }: Input<'AddGiftCardItem'>, context) => ({
      token: tokenOf(orderGiftCard(context, readGiftCard(input, context))),
    }),
  },
});

/**
 * Defined below the resolvers that use it, which works because they read it only when a request
 * runs.
 */
const texts = {
  unknownCoupon: text('This coupon code isn’t valid', 'رمز القسيمة غير صالح'),
  missingStore: text('Please choose a pickup store', 'يرجى اختيار متجر لاستلام طلبك'),
  unavailableTime: text(
    'The requested delivery time isn’t available',
    'وقت التوصيل المطلوب غير متاح',
  ),
  unavailablePayment: text(
    'This payment method isn’t available for your order',
    'طريقة الدفع هذه غير متاحة لطلبك',
  ),
  unavailableDelivery: text(
    'This delivery method isn’t available for your order',
    'طريقة التوصيل هذه غير متاحة لطلبك',
  ),
};

function setDeliveryMethod(cart: Cart, code: string, { shop }: RequestContext) {
  // The available methods depend on the cart's lines; an installation service, for example, rules
  // out pickup. Taking the match from the list also narrows the plain string to a known method.
  const delivery = deliveryMethodsFor(shop, cart.lines).find((each) => each === code);
  if (!delivery) throw new ApiError(texts.unavailableDelivery);
  changeDeliveryMethod(cart, delivery);
}
