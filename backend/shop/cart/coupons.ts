import { normalizeCode } from '#/core/format/input';

import { currencies } from '../money';
import type { Country, Text } from '../types';
import { hasBankOffers } from './paymentMethods';

/** A discount on the whole cart: by coupon code, or for paying with a bank’s card. */
export interface Coupon {
  id: string;
  title: Text;
  description: Text;
  badge: Text;
  terms: Text[];
  /** Either a percentage with a limit, or a fixed amount. All in whole currency units. */
  percent?: number;
  upTo?: Amounts;
  amount?: Amounts;
  /** Minimum value of the items. */
  from: Amounts;
  /** Undefined for bank offers. */
  code?: string;
  /** Only listed in the customer’s account. */
  isVoucher?: boolean;
  /** The first six digits of eligible cards. */
  cards?: string[];
}

type Amounts = Record<Country, number>;

/** Coupons and bank offers of a country, with amounts in its currency. */
export const couponsIn = (country: Country): Coupon[] =>
  coupons
    .filter(({ cards }) => !cards || hasBankOffers(country))
    .map((coupon) => ({
      ...coupon,
      description: fillAmounts(coupon.description, coupon, country),
    }));

/** Shown in the cart and on product pages. */
export const publicCouponsIn = (country: Country) =>
  couponsIn(country).filter(({ isVoucher }) => !isVoucher);

export const findCoupon = (code: string, country: Country) =>
  couponsIn(country).find((coupon) => coupon.code === normalizeCode(code));

export const findBankOffer = (digits: string, country: Country) =>
  couponsIn(country).find(({ cards }) => cards?.includes(digits.slice(0, 6)));

/** Replaces placeholders such as "{from}" with the coupon’s amounts. */
function fillAmounts({ en, ar }: Text, coupon: Coupon, country: Country): Text {
  const fillText = (text: string) =>
    text.replace(
      /\{(amount|from|upTo)\}/g,
      (_, name: 'amount' | 'from' | 'upTo') =>
        `${currencies[country]}\u00a0${coupon[name]?.[country] ?? 0}`,
    );
  return { en: fillText(en), ar: fillText(ar) };
}

/** Dinars and rials are worth about ten times as much as dirhams and riyals. */
const inEachCurrency = (amount: number): Amounts => ({
  ae: amount,
  qa: amount,
  bh: amount / 10,
  om: amount / 10,
});

const onePerOrder: Text = {
  en: 'One coupon per order.',
  ar: 'قسيمة واحدة لكل طلب.',
};

const coupons: Coupon[] = [
  {
    id: 'welcome',
    code: 'WELCOME10',
    title: { en: '10% off your order', ar: 'خصم 10% على طلبك' },
    description: {
      en: 'A warm welcome: 10% off everything, up to {upTo}.',
      ar: 'أهلاً بك: خصم 10% على كل شيء بحد أقصى {upTo}.',
    },
    badge: { en: '10% OFF', ar: 'خصم 10%' },
    terms: [
      onePerOrder,
      {
        en: 'Doesn’t apply to shipping, assembly or installation.',
        ar: 'لا يشمل الشحن والتركيب.',
      },
    ],
    percent: 10,
    upTo: inEachCurrency(200),
    from: inEachCurrency(0),
  },
  {
    id: 'home50',
    code: 'HOME50',
    title: { en: 'Save on bigger orders', ar: 'وفّر أكثر مع الطلبات الكبيرة' },
    description: {
      en: '{amount} off when you spend {from} or more.',
      ar: 'خصم {amount} عند الشراء بقيمة {from} أو أكثر.',
    },
    badge: { en: 'SAVE NOW', ar: 'وفّر الآن' },
    terms: [onePerOrder],
    amount: inEachCurrency(50),
    from: inEachCurrency(500),
  },
  {
    id: 'thanks',
    code: 'SHUKRAN5',
    isVoucher: true,
    title: { en: 'Thanks for shopping with us', ar: 'شكراً لثقتك بنا' },
    description: {
      en: '5% off your next order, up to {upTo}.',
      ar: 'خصم 5% على طلبك القادم بحد أقصى {upTo}.',
    },
    badge: { en: '5% OFF', ar: 'خصم 5%' },
    terms: [onePerOrder],
    percent: 5,
    upTo: inEachCurrency(100),
    from: inEachCurrency(0),
  },
  {
    id: 'pearl-bank',
    cards: ['455701'],
    title: { en: 'Pearl Bank credit cards', ar: 'بطاقات بنك اللؤلؤ الائتمانية' },
    description: {
      en: '15% off with a Pearl Bank credit card, up to {upTo}.',
      ar: 'خصم 15% ببطاقة بنك اللؤلؤ الائتمانية بحد أقصى {upTo}.',
    },
    badge: { en: '15% OFF', ar: 'خصم 15%' },
    terms: [onePerOrder],
    percent: 15,
    upTo: inEachCurrency(300),
    from: inEachCurrency(200),
  },
  {
    id: 'dune-card',
    cards: ['520042', '520043'],
    title: { en: 'Dunes Bank platinum cards', ar: 'بطاقات بنك الكثبان البلاتينية' },
    description: {
      en: '{amount} off orders of {from} or more with a Dunes Bank platinum card.',
      ar: 'خصم {amount} للطلبات بقيمة {from} أو أكثر ببطاقة بنك الكثبان البلاتينية.',
    },
    badge: { en: 'BIG SAVER', ar: 'توفير كبير' },
    terms: [onePerOrder],
    amount: inEachCurrency(75),
    from: inEachCurrency(750),
  },
];
