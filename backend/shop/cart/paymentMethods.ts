import type { PaymentCode } from '#/core/constants/payments';

import { text } from '../../data/text';
import { fromMinorUnits, toMinorUnits } from '../money';
import type { MinorUnits } from '../money';
import type { Country, Text } from '../types';

/** A payment method for the amount that isn’t covered by gift card, points and wallet. */
export interface PaymentMethod {
  code: PaymentCode;
  title: Text;
  instructions?: Text;
  countries: Country[];
  /** Card form in the app, Apple Pay or Google Pay, hosted payment page, or payment on delivery. */
  flow: 'card' | 'phone' | 'page' | 'later';
  /** Whether the card number is available to check a bank offer. */
  supportsBankOffers?: boolean;
  /** All platforms if undefined. */
  platforms?: ('ios' | 'android')[];
  /** Surcharge in whole currency units. */
  charge?: Record<Country, number>;
  /** Limits of the order total, in whole currency units. */
  minAmount?: number;
  maxAmount?: number;
  /** Not available for pickup orders. */
  isHomeDeliveryOnly?: boolean;
}

/** In the order of the checkout. */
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

/** Used if balances and discounts cover the whole order. */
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

export const hasBankOffers = (country: Country): boolean =>
  methodsIn(country).some(({ supportsBankOffers }) => supportsBankOffers);

/** The app hides methods whose limits the total doesn’t meet. */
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
