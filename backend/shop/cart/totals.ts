import { sumOf } from '../bill';
import type { Entry } from '../bill';
import { currencies, toAmount } from '../money';
import type { Shop } from '../state';
import type { Text } from '../types';
import type { Cart } from '.';
import { chargesFor } from './charges';
import { takeCoupons } from './discounts';
import type { Discounts } from './discounts';
import { chargeOf, methodsFor, suits } from './paymentMethods';
import type { PaymentMethod } from './paymentMethods';
import { priceLines } from './pricing';
import type { PricedLine } from './pricing';
import { applyPromotions } from './promotions';
import { payFromPurses } from './purses';
import { planShipments, splitBySeller } from './shipping';
import type { SellerShare, Shipment } from './shipping';

/** What a cart costs, and how that comes about. */
export interface Bill extends Omit<Discounts, 'entries'> {
  entries: Entry[];
  lines: PricedLine[];
  sellers: SellerShare[];
  shipments: Shipment[];
  methods: PaymentMethod[];
  payment?: PaymentMethod;
}

export function billCart(shop: Shop, cart: Cart): Bill {
  const { country } = cart;
  const lines = priceLines(shop, cart.lines, country);
  applyPromotions(shop, lines, country);
  const { entries: couponed, ...discounts } = takeCoupons(cart, lines);
  const sellers = splitBySeller(shop, cart, lines);
  const shipments = planShipments(shop, cart, lines);

  const cost = [
    ...lines.flatMap(({ line, subTotal, saving }): Entry[] => [
      { kind: 'goods', amount: subTotal, line: line._id },
      { kind: 'promotion', amount: -saving, line: line._id },
    ]),
    ...couponed,
    ...chargesFor({ cart, lines, sellers, shipments }),
  ];
  const owed = [...cost, ...payFromPurses(shop, cart, sumOf(cost))];
  const due = sumOf(owed);

  const methods = methodsFor(country, due, cart.delivery === 'clickandcollect');
  const payment = methods.find((each) => each.code === cart.payment && suits(each, due, country));
  const charge: Entry = { kind: 'payment', amount: chargeOf(payment, country) };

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
  const isWorking = before && !billCart(shop, cart).couponError;
  cart.coupon = code;
  const { couponError } = billCart(shop, cart);
  if (couponError && isWorking) cart.coupon = before;
  return couponError;
}

/** The value of goods that an order must reach, in whole currency units. */
export const minimumOrder = { ae: 20, bh: 2, qa: 20, om: 2 };

/** Why the cart cannot be ordered as it is. */
export function obstacleOf({ country }: Cart, { entries, sellers }: Bill): Text | undefined {
  const minimum = minimumOrder[country];
  if (toAmount(sumOf(entries, 'goods'), country) < minimum) {
    const amount = `${currencies[country]} ${minimum}`;
    return {
      en: `The minimum order value is ${amount}`,
      ar: `الحد الأدنى لقيمة الطلب هو ${amount}`,
    };
  }
  const far = sellers.find(({ deliversThere }) => !deliversThere);
  if (far) {
    return {
      en: `${far.seller.name} does not deliver to this address`,
      ar: `لا يوصل ${far.seller.name} إلى هذا العنوان`,
    };
  }
  return undefined;
}
