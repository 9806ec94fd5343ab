/*
 * Works out what the cart’s coupon and a bank offer take off the items. `applyCoupons` looks both
 * up for the cart’s country, keeps those whose minimum is met, and spreads each discount over the
 * lines as negative bill entries. A coupon below its minimum yields an error text instead of
 * entries.
 */
import type { BillEntry } from '../bill';
import { currencies, allocate, toMinorUnits } from '../money';
import type { MinorUnits } from '../money';
import type { Country, Text } from '../types';
import type { Cart } from '.';
import { findBankOffer, findCoupon } from './coupons';
import type { Coupon } from './coupons';
import { findMethod } from './paymentMethods';
import type { PricedLine } from './pricing';

export interface Discounts {
  coupons: Coupon[];
  /** Why the cart’s coupon can’t be applied. */
  couponError?: Text;
  /** Discounts per coupon and line. */
  entries: BillEntry[];
}

export function applyCoupons(cart: Cart, lines: PricedLine[]): Discounts {
  const { coupon: code, card, payment, country } = cart;
  const lineTotals = lines.map(({ subTotal, discount }) => subTotal - discount);
  const itemsTotal = lineTotals.reduce((sum, total) => sum + total, 0);

  const coupon = code ? findCoupon(code, country) : undefined;
  // Before a payment method is chosen, the bank offer already counts; afterwards the method must
  // support such offers.
  const supportsBankOffers = !payment || findMethod(payment)?.supportsBankOffers;
  const bankOffer = card && supportsBankOffers ? findBankOffer(card, country) : undefined;
  const isEligible = ({ from }: Coupon) => itemsTotal >= toMinorUnits(from[country], country);
  const coupons = [coupon, bankOffer].filter((each) => each !== undefined).filter(isEligible);

  // Both discounts are based on the full items total: at 1000 dirhams, 10% and 15% take off 100
  // and 150. The shares are matched to lines by index, so `lineTotals` must keep the order of
  // `lines`.
  return {
    coupons,
    couponError: coupon && !isEligible(coupon) ? minimumSpendError(coupon, country) : undefined,
    entries: coupons.flatMap((each) =>
      allocate(discountFor(each, itemsTotal, country), lineTotals).map((share, index) => ({
        kind: 'coupon',
        amount: -share,
        line: lines[index]!.line._id,
        coupon: each.id,
      })),
    ),
  };
}

function discountFor(
  { percent, upTo, amount }: Coupon,
  itemsTotal: MinorUnits,
  country: Country,
): MinorUnits {
  if (amount) return toMinorUnits(amount[country], country);
  // Rounded to whole minor units, then capped: with 10% up to 200 dirhams, a total of 2500 gives
  // 200, not 250.
  const share = Math.round((itemsTotal * (percent ?? 0)) / 100);
  return upTo ? Math.min(share, toMinorUnits(upTo[country], country)) : share;
}

function minimumSpendError({ from, code }: Coupon, country: Country): Text {
  const amount = `${currencies[country]} ${from[country]}`;
  return {
    en: `Spend ${amount} or more to use ${code}`,
    ar: `تسوّق بقيمة ${amount} أو أكثر لاستخدام ${code}`,
  };
}
