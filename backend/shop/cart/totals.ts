/*
 * Turns a cart into a bill, and tells why it can’t be ordered yet. Lines are priced, then
 * discounted, then split by seller and shipment, and the resulting costs become signed entries in
 * which discounts are negative. Balances are applied to the sum of these costs, and what is left
 * determines the available payment methods. The surcharge of the chosen method comes last, because
 * it depends on that choice.
 */
import { sumOf } from '../bill';
import type { BillEntry } from '../bill';
import { currencies, fromMinorUnits } from '../money';
import type { Shop } from '../state';
import type { Text } from '../types';
import type { Cart } from '.';
import { applyCoupons } from './discounts';
import type { Discounts } from './discounts';
import { chargeOf, freePaymentMethod, methodsFor, isWithinLimits } from './paymentMethods';
import type { PaymentMethod } from './paymentMethods';
import { priceLines } from './pricing';
import type { PricedLine } from './pricing';
import { applyPromotions } from './promotions';
import { payFromBalances } from './balances';
import { expressCharge, planShipments, splitBySeller } from './shipping';
import type { SellerCart, Shipment } from './shipping';

export interface CartTotals extends Omit<Discounts, 'entries'> {
  /**
   * Includes the coupon entries, which is why `entries` is omitted from `Discounts`. Entries of
   * zero are left out.
   */
  entries: BillEntry[];
  lines: PricedLine[];
  sellers: SellerCart[];
  shipments: Shipment[];
  methods: PaymentMethod[];
  /**
   * Undefined until the cart has a method that is available and whose limits fit the amount due.
   */
  payment?: PaymentMethod;
}

export function calculateTotals(shop: Shop, cart: Cart): CartTotals {
  const { country } = cart;
  const lines = priceLines(shop, cart.lines, country);
  // Changes `lines` in place, so it has to run before the steps below that read `discount`.
  applyPromotions(shop, lines, country);
  const { entries: couponEntries, ...discounts } = applyCoupons(cart, lines);
  const sellers = splitBySeller(cart, lines);
  const shipments = planShipments(shop, cart, lines);
  // One express slot in any shipment is enough.
  const isExpress = shipments.some(({ bookedSlot }) => bookedSlot?.isExpress);

  const costs: BillEntry[] = [
    ...lines.flatMap(({ line: { _id: line }, subTotal, discount, options }): BillEntry[] => [
      { kind: 'goods', amount: subTotal, line },
      { kind: 'promotion', amount: -discount, line },
      ...options.map(({ total }) => ({ kind: 'installation' as const, amount: total, line })),
    ]),
    ...couponEntries,
    ...sellers.flatMap(({ seller, shipping, assembly }): BillEntry[] => [
      { kind: 'shipping', amount: shipping },
      { kind: 'assembly', amount: cart.assemblySellers.includes(seller.id) ? assembly : 0 },
    ]),
    // Charged once per order, not per shipment.
    { kind: 'express', amount: isExpress ? expressCharge(country) : 0 },
  ];
  const entriesDue = [...costs, ...payFromBalances(shop, cart, sumOf(costs))];
  // What a payment method has to cover, before its own surcharge.
  const due = sumOf(entriesDue);
  // A bank offer requires a card payment, so it can’t cover the rest of the order.
  if (due === 0 && cart.card) return calculateTotals(shop, { ...cart, card: undefined });

  const methods = methodsFor(country, due, cart.delivery === 'clickandcollect');
  // The free method needs no selection by the customer. A selected method outside its limits stays
  // in `methods` but isn’t used: "cashew" starts at 200, so with 199 due `payment` is undefined.
  const payment = methods.find(
    (each) =>
      each === freePaymentMethod ||
      (each.code === cart.payment && isWithinLimits(each, due, country)),
  );
  // Limits were checked without this surcharge. Cash on delivery adds 10 in "ae", and no method
  // adds nothing.
  const paymentCharge: BillEntry = { kind: 'payment', amount: chargeOf(payment, country) };

  return {
    entries: [...entriesDue, paymentCharge].filter(({ amount }) => amount !== 0),
    lines,
    ...discounts,
    sellers,
    shipments,
    methods,
    payment,
  };
}

/** Minimum order value in whole currency units. */
const minimumOrder = { ae: 20, bh: 2, qa: 20, om: 2 };

/** Returns why the cart can’t be ordered yet. */
export function checkoutErrorOf(
  { country }: Cart,
  { entries, sellers }: CartTotals,
): Text | undefined {
  const minimum = minimumOrder[country];
  // Goods entries hold the subtotals before promotions, so a discount can’t push a cart below the
  // minimum. In "ae", 19.99 is too little and 20 is enough.
  if (fromMinorUnits(sumOf(entries, 'goods'), country) < minimum) {
    const amount = `${currencies[country]} ${minimum}`;
    return {
      en: `The minimum order value is ${amount}`,
      ar: `الحد الأدنى لقيمة الطلب هو ${amount}`,
    };
  }
  // Only the first such seller is named. Pickup carts never get here with one, as `canDeliver` is
  // then true for each seller.
  const undeliverable = sellers.find(({ canDeliver }) => !canDeliver);
  if (undeliverable) {
    return {
      en: `${undeliverable.seller.name} doesn’t deliver to this address`,
      ar: `لا يوصل ${undeliverable.seller.name} إلى هذا العنوان`,
    };
  }
  // Means that both checks passed, not that a payment method is set: `payment` can still be
  // undefined.
  return undefined;
}
