/*
 * Builds the whole cart response from a stored cart. The totals are calculated once, and the
 * resulting bill then feeds the items, sellers, shipments, payment methods, offers and redeemed
 * balances, so they all agree with each other. Most amounts are sums of bill entries chosen by
 * kind, converted from minor units for the request's country. Separate helpers shape the offers,
 * the sellers and the customer's balances, and their results are merged into one record.
 */
import type { introspection_types as Types } from '#/core/graphql/generated/cart';

import type { RequestContext } from '../../http/requestContext';
import type { SchemaType } from '../../http/graphql';
import { balanceOf } from '../../shop/balanceAccounts';
import type { BalanceAccount } from '../../shop/balanceAccounts';
import { sumOf } from '../../shop/bill';
import type { BillEntry } from '../../shop/bill';
import type { Cart, DeliveryMethod } from '../../shop/cart';
import { findGiftOffer } from '../../shop/cart/gift';
import { findGiftCard } from '../../shop/cart/giftCards';
import { freePaymentMethod } from '../../shop/cart/paymentMethods';
import type { PaymentMethod } from '../../shop/cart/paymentMethods';
import type { BalanceType } from '../../shop/cart/balances';
import { deliveryMethodsFor } from '../../shop/cart/shipping';
import type { SellerCart } from '../../shop/cart/shipping';
import { calculateTotals, checkoutErrorOf } from '../../shop/cart/totals';
import type { CartTotals } from '../../shop/cart/totals';
import { customers } from '../../shop/customers';
import { POINT_VALUE, currencies, fromMinorUnits } from '../../shop/money';
import type { MinorUnits } from '../../shop/money';
import type { Address, Country, Text } from '../../shop/types';
import { toCartItem } from './item';
import { toShipments } from './shipments';

/**
 * Reads the cart without changing it. The customer's current email wins over the one stored in the
 * cart, which serves guests and customers who aren't found.
 */
export function toCartRecord(cart: Cart, context: RequestContext): SchemaType<Types, 'Cart'> {
  const { shop, country, language } = context;
  const bill = calculateTotals(shop, cart);
  const money = (minorUnits: MinorUnits) => fromMinorUnits(minorUnits, country);
  // Takes any number of entry kinds. The call without a kind supplies the cart's grandTotal.
  const sum = (...kinds: BillEntry['kind'][]) => money(sumOf(bill.entries, ...kinds));
  // Both orderCanPlace and orderCantPlaceReason come from this one value, so a reason is present
  // exactly when the order is blocked.
  const checkoutError = checkoutErrorOf(cart, bill);

  // Inside the totalItems reducer, sum is the running count and hides the helper of the same name.
  // Math.abs drops the sign of the promotion sum, so the discount is sent as a positive amount.
  // The 0 passed to Math.max matters for an empty cart: without it, no sellers would give
  // -Infinity. With thresholds of 10000 and 25000, the higher one is sent, as it is the amount
  // that satisfies both sellers.
  return {
    _id: cart._id,
    email: customers(shop).get(cart.customerId ?? '')?.email ?? cart.email,
    countryInfo: { code: country, currency: currencies[country] },

    items: bill.lines.map((each) => toCartItem(each, context)),
    totalItems: bill.lines.reduce((sum, { line }) => sum + line.qty, 0),
    subTotal: sum('goods'),
    discountApplied: Math.abs(sum('promotion')),
    optionsTotal: sum('installation'),
    grandTotal: sum(),
    coupon: cart.coupon ? { code: cart.coupon } : null,
    cartMeta: {
      ...toOffers(cart, bill, context),
      sellers: bill.sellers.map((share) => toSeller(share, country)),
      sellerAssemblyInfo: cart.assemblySellers,
    },

    shippingAddress: cart.address && toShippingAddress(cart.address),
    deliveryMethod: { code: cart.delivery, title: deliveryMethods[cart.delivery].title },
    availableDeliveryMethods: deliveryMethodsFor(shop, cart.lines).map((code, sortOrder) => ({
      isEnabled: true,
      code,
      sortOrder,
      ...deliveryMethods[code],
    })),
    shipment: cart.times && { items: toShipments(bill.shipments, context), charge: sum('express') },

    // An order with nothing to pay has no payment method.
    paymentMethod:
      bill.payment && bill.payment !== freePaymentMethod
        ? { code: bill.payment.code, charge: sum('payment') }
        : null,
    availablePaymentMethods: bill.methods.map(toPaymentMethod),
    orderCanPlace: !checkoutError,
    orderCantPlaceReason: checkoutError?.[language],
    minimumShippingFreeValue: money(
      Math.max(0, ...bill.sellers.map(({ freeShippingFrom }) => freeShippingFrom)),
    ),

    ...toRedemptions(cart, bill, context),
  };
}

/**
 * Coupon entries are reported twice: as one total for the cart, and split by coupon.
 */
function toOffers(
  cart: Cart,
  { entries, coupons, couponError }: CartTotals,
  { shop, country, language }: RequestContext,
): SchemaType<Types, 'CartMeta'> {
  const money = (minorUnits: MinorUnits) => fromMinorUnits(minorUnits, country);
  // Works on whatever entries it is given, so the same sum serves the full bill and the entries
  // filtered down to one coupon ID. The result is positive whatever the sign of the entries.
  const getDiscount = (couponEntries: BillEntry[]) =>
    Math.abs(money(sumOf(couponEntries, 'coupon')));
  const gift = findGiftOffer(shop, cart);

  return {
    couponDiscount: getDiscount(entries),
    couponError: couponError?.[language],
    couponwiseDiscount: coupons.map((coupon) => ({
      couponTitle: coupon.title[language],
      couponDescription: coupon.description[language],
      couponDiscount: getDiscount(entries.filter((entry) => entry.coupon === coupon.id)),
      couponType: coupon.code,
      couponRuleId: coupon.id,
    })),
    freebieInfo: {
      isFreebieApplicable: gift.isEarned,
      priceLeftToAddFreebie: money(gift.missing),
      freebiePrice: money(gift.price),
      promoBadge: gift.badge[language],
      productSkus: gift.products,
    },
  };
}

/**
 * A single line with the shipping class 'WH' switches the seller's whole delivery mode to 'WH';
 * otherwise it is 'CR'. The rest pattern leaves the seller's amounts in share, still in minor
 * units until money converts them.
 */
function toSeller({ seller, lines, ...share }: SellerCart, country: Country) {
  const money = (minorUnits: MinorUnits) => fromMinorUnits(minorUnits, country);
  return {
    sellerId: seller.id,
    sellerInfo: { name: seller.name },
    orderTotal: money(share.orderTotal),
    totalShippingCharge: money(share.shipping),
    shippingApplicableBelow: money(share.standardShipping),
    freeShippingApplicableAbove: money(share.freeShippingFrom),
    deliveryMode: lines.some(({ product }) => product.shippingClass === 'WH') ? 'WH' : 'CR',
    shippingAllowed: share.canDeliver,
    installationCharge: money(share.assembly),
  };
}

/**
 * Taking the two renamed fields out of the pattern keeps their internal names out of the response,
 * while the rest of the address passes through unchanged.
 */
const toShippingAddress = ({ taxNumber, billCompany, ...address }: Address) => ({
  ...address,
  trn: taxNumber,
  isUsedBilling: billCompany,
});

/**
 * Passed straight to map, so the second argument is the array index and the order of the methods
 * in the bill becomes the display order. The defaults cover methods without instructions or a
 * platform list. The limits are passed on as they are, without money conversion.
 */
const toPaymentMethod = (
  { code, title, instructions = { en: '', ar: '' }, platforms, ...method }: PaymentMethod,
  sortOrder: number,
) => ({
  isEnabled: true,
  code,
  title,
  instructions,
  platform: platforms ?? ['ios', 'android'],
  minAmount: method.minAmount,
  maxAmount: method.maxAmount,
  sortOrder,
});

/** The customer’s balances, and the amounts redeemed from them. */
function toRedemptions(
  cart: Cart,
  { entries }: CartTotals,
  { shop, country }: RequestContext,
): Partial<SchemaType<Types, 'Cart'>> {
  const giftCard = findGiftCard(shop, cart.giftCard ?? '');
  // A guest or unknown customer falls back to an empty object, so the destructuring doesn't throw
  // and both loyalty and wallets are undefined.
  const { loyalty, wallets } = customers(shop).get(cart.customerId ?? '') ?? {};
  const wallet = wallets?.[country];
  // The name must be the entry kind under which the bill records this balance, because it selects
  // the entries to sum. The redeemed amount is made positive.
  const toAmounts = (name: BalanceType, account: BalanceAccount) => ({
    currentBalance: fromMinorUnits(balanceOf(account), country),
    redeemedAmount: Math.abs(fromMinorUnits(sumOf(entries, name), country)),
  });

  // A missing gift card or loyalty account leaves its field undefined, but the wallet is always an
  // object: one that isn't in use reports zeros, even if the customer has money in it. The balance
  // is divided by POINT_VALUE to turn money back into points.
  return {
    giftCard: giftCard && {
      giftVoucherNumber: giftCard.number,
      ...toAmounts('giftCard', giftCard),
      validUpTo: giftCard.validUpTo,
      gvType: giftCard.type,
    },
    tovraReward: loyalty && {
      number: loyalty.number,
      currentPoints: balanceOf(loyalty) / POINT_VALUE,
      ...toAmounts('points', loyalty),
      isApplied: Boolean(cart.usesPoints),
      isEligible: balanceOf(loyalty) > 0,
    },
    wallet:
      wallet && cart.usesWallet
        ? { walletId: wallet.number, ...toAmounts('wallet', wallet), isApplied: true }
        : { currentBalance: 0, redeemedAmount: 0, isApplied: false },
  };
}

/**
 * The Record type makes the compiler demand an entry for each delivery method. Titles and
 * instructions go out in both languages, unlike most texts of the cart, so an entry needs both
 * translations.
 */
const deliveryMethods: Record<DeliveryMethod, { title: Text; instructions: Text }> = {
  duduzov: {
    title: { en: 'Home Delivery', ar: 'توصيل للمنزل' },
    instructions: { en: 'Delivered to your door', ar: 'يصل إلى باب منزلك' },
  },
  clickandcollect: {
    title: { en: 'Click & Collect', ar: 'اطلب واستلم' },
    instructions: { en: 'Free store pickup', ar: 'استلام مجاني من المتجر' },
  },
};
