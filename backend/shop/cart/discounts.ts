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
  /** Why the coupon on the cart does not count. */
  couponError?: Text;
  /** What each coupon takes off each line. */
  entries: BillEntry[];
}

export function applyCoupons(cart: Cart, lines: PricedLine[]): Discounts {
  const { coupon: code, card, payment, country } = cart;
  const costs = lines.map(({ subTotal, discount }) => subTotal - discount);
  const goods = costs.reduce((sum, cost) => sum + cost, 0);

  const typed = code ? findCoupon(code, country) : undefined;
  const isBankKnown = !payment || findMethod(payment)?.supportsBankOffers;
  const bank = card && isBankKnown ? findBankOffer(card, country) : undefined;
  const isEarned = ({ from }: Coupon) => goods >= toMinorUnits(from[country], country);
  const coupons = [typed, bank].filter((each) => each !== undefined).filter(isEarned);

  return {
    coupons,
    couponError: typed && !isEarned(typed) ? spendMore(typed, country) : undefined,
    entries: coupons.flatMap((coupon) => {
      const left = costs.reduce((sum, cost) => sum + cost, 0);
      const shares = allocate(Math.min(left, worthOf(coupon, goods, country)), costs);
      return lines.map(({ line }, index): BillEntry => {
        const share = shares[index] ?? 0;
        costs[index]! -= share;
        return { kind: 'coupon', amount: -share, line: line._id, coupon: coupon.id };
      });
    }),
  };
}

function worthOf(
  { percent, upTo, amount }: Coupon,
  goods: MinorUnits,
  country: Country,
): MinorUnits {
  if (amount) return toMinorUnits(amount[country], country);
  const share = Math.round((goods * (percent ?? 0)) / 100);
  return upTo ? Math.min(share, toMinorUnits(upTo[country], country)) : share;
}

function spendMore({ from, code }: Coupon, country: Country): Text {
  const amount = `${currencies[country]} ${from[country]}`;
  return {
    en: `Spend ${amount} or more to use ${code}`,
    ar: `تسوّق بقيمة ${amount} أو أكثر لاستخدام ${code}`,
  };
}
