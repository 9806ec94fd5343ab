import { sumOf } from '../bill';
import type { BillEntry } from '../bill';
import { currencies, fromMinorUnits } from '../money';
import type { Shop } from '../state';
import type { Text } from '../types';
import type { Cart } from '.';
import { chargesFor } from './charges';
import { applyCoupons } from './discounts';
import type { Discounts } from './discounts';
import { chargeOf, methodsFor, isWithinLimits } from './paymentMethods';
import type { PaymentMethod } from './paymentMethods';
import { priceLines } from './pricing';
import type { PricedLine } from './pricing';
import { applyPromotions } from './promotions';
import { payFromBalances } from './balances';
import { planShipments, splitBySeller } from './shipping';
import type { SellerCart, Shipment } from './shipping';

/** What a cart costs, and how that comes about. */
export interface CartTotals extends Omit<Discounts, 'entries'> {
  entries: BillEntry[];
  lines: PricedLine[];
  sellers: SellerCart[];
  shipments: Shipment[];
  methods: PaymentMethod[];
  payment?: PaymentMethod;
}

export function calculateTotals(shop: Shop, cart: Cart): CartTotals {
  const { country } = cart;
  const lines = priceLines(shop, cart.lines, country);
  applyPromotions(shop, lines, country);
  const { entries: couponed, ...discounts } = applyCoupons(cart, lines);
  const sellers = splitBySeller(shop, cart, lines);
  const shipments = planShipments(shop, cart, lines);

  const cost = [
    ...lines.flatMap(({ line, subTotal, discount }): BillEntry[] => [
      { kind: 'goods', amount: subTotal, line: line._id },
      { kind: 'promotion', amount: -discount, line: line._id },
    ]),
    ...couponed,
    ...chargesFor({ cart, lines, sellers, shipments }),
  ];
  const owed = [...cost, ...payFromBalances(shop, cart, sumOf(cost))];
  const due = sumOf(owed);

  const methods = methodsFor(country, due, cart.delivery === 'clickandcollect');
  const payment = methods.find(
    (each) => each.code === cart.payment && isWithinLimits(each, due, country),
  );
  const charge: BillEntry = { kind: 'payment', amount: chargeOf(payment, country) };

  return {
    entries: [...owed, charge].filter(({ amount }) => amount !== 0),
    lines,
    ...discounts,
    sellers,
    shipments,
    methods,
    payment,
  };
}

/**
 * Puts a coupon on the cart, unless it does not count yet and takes the place of one that does.
 * Tells why it does not count.
 */
export function tryCoupon(shop: Shop, cart: Cart, code: string): Text | undefined {
  const before = cart.coupon;
  const isWorking = before && !calculateTotals(shop, cart).couponError;
  cart.coupon = code;
  const { couponError } = calculateTotals(shop, cart);
  if (couponError && isWorking) cart.coupon = before;
  return couponError;
}

/** The value of goods that an order must reach, in whole currency units. */
export const minimumOrder = { ae: 20, bh: 2, qa: 20, om: 2 };

/** Why the cart cannot be ordered as it is. */
export function checkoutErrorOf(
  { country }: Cart,
  { entries, sellers }: CartTotals,
): Text | undefined {
  const minimum = minimumOrder[country];
  if (fromMinorUnits(sumOf(entries, 'goods'), country) < minimum) {
    const amount = `${currencies[country]} ${minimum}`;
    return {
      en: `The minimum order value is ${amount}`,
      ar: `الحد الأدنى لقيمة الطلب هو ${amount}`,
    };
  }
  const far = sellers.find(({ canDeliver }) => !canDeliver);
  if (far) {
    return {
      en: `${far.seller.name} doesn’t deliver to this address`,
      ar: `لا يوصل ${far.seller.name} إلى هذا العنوان`,
    };
  }
  return undefined;
}
