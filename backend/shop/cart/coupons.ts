import { currencies } from '../money';
import type { Country, Text } from '../types';
import { hasBankOffers } from './paymentMethods';

/** Money off the whole cart: by a code, or for paying with a bank's card. */
export interface Coupon {
  id: string;
  title: Text;
  description: Text;
  badge: Text;
  terms: Text[];
  /** Per cent off, up to a limit in whole currency units; or a plain amount off. */
  percent?: number;
  upTo?: Amounts;
  amount?: Amounts;
  /** The value of goods from which it counts. */
  from: Amounts;
  /** Typed by the shopper; a bank's offer has none. */
  code?: string;
  /** Only customers are told of it, in their account. */
  isVoucher?: boolean;
  /** The first six digits of the cards it is for. */
  cards?: string[];
}

type Amounts = Record<Country, number>;

/** What can be had in a country, with the amounts in its money. */
export const couponsIn = (country: Country): Coupon[] =>
  coupons
    .filter(({ cards }) => !cards || hasBankOffers(country))
    .map((coupon) => ({ ...coupon, description: fill(coupon.description, coupon, country) }));

/** What the cart and the product pages tell everybody of. */
export const publicCouponsIn = (country: Country) =>
  couponsIn(country).filter(({ isVoucher }) => !isVoucher);

export const findCoupon = (code: string, country: Country) =>
  couponsIn(country).find((coupon) => coupon.code === code.trim().toUpperCase());

export const findBankOffer = (digits: string, country: Country) =>
  couponsIn(country).find(({ cards }) => cards?.includes(digits.slice(0, 6)));

/** "{from}" in a text stands for the coupon's amount of that name. */
function fill({ en, ar }: Text, coupon: Coupon, country: Country): Text {
  const put = (text: string) =>
    text.replace(
      /\{(amount|from|upTo)\}/g,
      (_, name: 'amount' | 'from' | 'upTo') =>
        `${currencies[country]}\u00a0${coupon[name]?.[country] ?? 0}`,
    );
  return { en: put(en), ar: put(ar) };
}

/** The same worth in every country's money: one Bahraini or Omani unit is about ten others. */
const worth = (amount: number): Amounts => ({
  ae: amount,
  qa: amount,
  bh: amount / 10,
  om: amount / 10,
});

const onceEach: Text = {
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
      onceEach,
      {
        en: 'Doesn’t apply to shipping, assembly or installation.',
        ar: 'لا يشمل الشحن والتركيب.',
      },
    ],
    percent: 10,
    upTo: worth(200),
    from: worth(0),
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
    terms: [onceEach],
    amount: worth(50),
    from: worth(500),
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
    terms: [],
    percent: 5,
    upTo: worth(100),
    from: worth(0),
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
    terms: [onceEach],
    percent: 15,
    upTo: worth(300),
    from: worth(200),
  },
  {
    id: 'dune-card',
    cards: ['520042', '520043'],
    title: { en: 'Dune platinum cards', ar: 'بطاقات بنك الكثبان البلاتينية' },
    description: {
      en: '{amount} off orders of {from} or more with a Dune platinum card.',
      ar: 'خصم {amount} ابتداءً من {from} ببطاقة بنك الكثبان البلاتينية.',
    },
    badge: { en: 'BIG SAVER', ar: 'توفير كبير' },
    terms: [onceEach],
    amount: worth(75),
    from: worth(750),
  },
];
