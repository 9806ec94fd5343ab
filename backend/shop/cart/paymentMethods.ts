import type { PaymentCode } from '#/core/constants/payments';

import { text } from '../../data/text';
import { fromMinorUnits, toMinorUnits } from '../money';
import type { MinorUnits } from '../money';
import type { Country, Text } from '../types';

/** One way to pay for what gift card, points and wallet leave open. */
export interface PaymentMethod {
  code: PaymentCode;
  title: Text;
  instructions?: Text;
  countries: Country[];
  /**
   * Where the money is taken: from a card that is typed into the app or lies in the phone's wallet,
   * on a page of the provider, or later, when the goods are there.
   */
  flow: 'card' | 'phone' | 'page' | 'later';
  /** The shop hears whose card pays. Other forms keep its number to themselves. */
  supportsBankOffers?: boolean;
  /** Phones that can pay so; without it all can. */
  platforms?: ('ios' | 'android')[];
  /** What the method itself costs, in whole currency units. */
  charge?: Record<Country, number>;
  /** Bounds of a total that can be paid so, in whole currency units. */
  minAmount?: number;
  maxAmount?: number;
  /** Cash changes hands at the shopper's door, not in a store. */
  isHomeDeliveryOnly?: boolean;
}

/** As they are shown at the checkout. */
const methods: PaymentMethod[] = [
  {
    code: 'tabby',
    title: text('Tabby: 4 payments', 'تابي: 4 دفعات'),
    countries: ['ae'],
    flow: 'page',
  },
  {
    code: 'payfort',
    title: text('Credit or debit card', 'بطاقة ائتمان أو خصم'),
    countries: ['ae'],
    flow: 'card',
    supportsBankOffers: true,
  },
  {
    code: 'cashew',
    title: text('Cashew: 6 payments', 'كاشيو: 6 دفعات'),
    countries: ['ae'],
    flow: 'page',
    minAmount: 200,
    maxAmount: 15000,
  },
  {
    code: 'apple_pay',
    title: text('Apple Pay', 'Apple Pay'),
    countries: ['ae'],
    flow: 'phone',
    platforms: ['ios'],
  },
  {
    code: 'tamara',
    title: text('Tamara: 3 payments', 'تمارا: 3 دفعات'),
    countries: ['ae'],
    flow: 'page',
    minAmount: 200,
    maxAmount: 5000,
  },
  {
    code: 'oman_net',
    title: text('OmanNet', 'عمان نت'),
    countries: ['om'],
    flow: 'page',
  },
  {
    code: 'tap',
    title: text('Credit or debit card, via Tap', 'بطاقة ائتمان أو خصم، على صفحة تاب'),
    countries: ['bh', 'qa', 'om'],
    flow: 'page',
  },
  {
    code: 'benefit',
    title: text('Benefit', 'بنفت'),
    countries: ['bh'],
    flow: 'page',
  },
  {
    code: 'checkout',
    title: text('Pay by card in the app', 'بطاقة دون مغادرة التطبيق'),
    countries: ['bh', 'om'],
    flow: 'card',
  },
  {
    code: 'cashondelivery',
    title: text('Cash on delivery', 'الدفع عند الاستلام'),
    instructions: text('Pay in cash when your order arrives', 'ادفع نقداً عند وصول طلبك'),
    countries: ['ae', 'bh', 'qa', 'om'],
    flow: 'later',
    charge: { ae: 10, bh: 1, qa: 10, om: 1 },
    isHomeDeliveryOnly: true,
  },
];

/** How an order is "paid" of which nothing is left to pay. */
export const freePaymentMethod: PaymentMethod = {
  code: 'free',
  title: text('Nothing to pay', 'لا يوجد مبلغ للدفع'),
  instructions: text('Your order is fully covered', 'طلبك مغطى بالكامل'),
  countries: ['ae', 'bh', 'qa', 'om'],
  flow: 'later',
};

export const findMethod = (code = ''): PaymentMethod | undefined =>
  [...methods, freePaymentMethod].find((method) => method.code === code);

export const methodsIn = (country: Country): PaymentMethod[] =>
  methods.filter(({ countries }) => countries.includes(country));

/** Whether a bank can take something off for its cards there. */
export const hasBankOffers = (country: Country): boolean =>
  methodsIn(country).some(({ supportsBankOffers }) => supportsBankOffers);

/** What is offered for a cart; the app leaves out what does not suit the total. */
export const methodsFor = (
  country: Country,
  due: MinorUnits,
  isPickup: boolean,
): PaymentMethod[] =>
  due === 0
    ? [freePaymentMethod]
    : methodsIn(country).filter(({ isHomeDeliveryOnly }) => !(isPickup && isHomeDeliveryOnly));

export function isWithinLimits(method: PaymentMethod, due: MinorUnits, country: Country): boolean {
  const { minAmount = 0, maxAmount = Infinity } = method;
  const amount = fromMinorUnits(due, country);
  return amount >= minAmount && amount <= maxAmount;
}

export const chargeOf = (method: PaymentMethod | undefined, country: Country): MinorUnits =>
  toMinorUnits(method?.charge?.[country] ?? 0, country);
