import { text } from '../../data/text';
import { toCoins } from '../money';
import type { Coins } from '../money';
import type { Country, Text } from '../types';

export interface PaymentMethod {
  code: string;
  countries: Country[];
  title: Text;
  instructions: Text;
  /** What the method itself costs, in whole currency units. */
  charge?: Record<Country, number>;
  /** Bounds of a total that can be paid so, in whole currency units. */
  minAmount?: number;
  maxAmount?: number;
  /** Money changes hands at the door, so the order needs no payment page. */
  isPaidLater?: boolean;
}

const methods: PaymentMethod[] = [
  {
    code: 'cashondelivery',
    countries: ['ae', 'bh', 'qa', 'om'],
    title: text('Cash on delivery', 'الدفع عند الاستلام'),
    instructions: text('Pay in cash when your order arrives', 'ادفع نقداً عند وصول طلبك'),
    charge: { ae: 10, bh: 1, qa: 10, om: 1 },
    isPaidLater: true,
  },
  online('payfort', ['ae'], 'Credit or debit card', 'بطاقة ائتمان أو خصم'),
  online('tabby', ['ae'], 'Tabby: 4 payments', 'تابي: 4 دفعات'),
  {
    ...online('tamara', ['ae'], 'Tamara: 3 payments', 'تمارا: 3 دفعات'),
    minAmount: 200,
    maxAmount: 5000,
  },
  online('tap', ['bh', 'qa', 'om'], 'Credit or debit card', 'بطاقة ائتمان أو خصم'),
  online('oman_net', ['om'], 'OmanNet', 'عمان نت'),
];

/** Paid on a page of the payments gateway. */
function online(code: string, countries: Country[], en: string, ar: string): PaymentMethod {
  return { code, countries, title: text(en, ar), instructions: text('', '') };
}

export const nothingToPay: PaymentMethod = {
  code: 'free',
  countries: ['ae', 'bh', 'qa', 'om'],
  title: text('Nothing to pay', 'لا يوجد مبلغ للدفع'),
  instructions: text('Your order is fully covered', 'طلبك مغطى بالكامل'),
  isPaidLater: true,
};

/** How this total can be paid in a country; only at a door can it be paid in cash. */
export function paymentMethods(country: Country, due: Coins, isPickup: boolean): PaymentMethod[] {
  if (due === 0) return [nothingToPay];
  return methods.filter(({ code, countries }) => {
    if (code === 'cashondelivery' && isPickup) return false;
    return countries.includes(country);
  });
}

export const chargeOf = (method: PaymentMethod | undefined, country: Country): Coins =>
  toCoins(method?.charge?.[country] ?? 0, country);
