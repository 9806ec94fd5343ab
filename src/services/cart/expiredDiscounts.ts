import { formatList } from '#/core/format';
import type { CartItem, CartOutput } from '#/core/records/cart';
import { store } from '#/core/store';

type Cart = Partial<CartOutput>;

/** What a cart was cheaper by, and no longer is although nobody has taken it off: its names. */
const endings = {
  discounts: (before: Cart, after: Cart) =>
    couponsOf(before)
      .filter(({ couponRuleId, couponType }) => {
        const isOver = !couponsOf(after).some((other) => other.couponRuleId === couponRuleId);
        // A coupon is on the cart; a bank's offer comes with a card, which the cart does not tell.
        const isWanted = couponType
          ? couponType === after.coupon?.code
          : before.subTotal !== after.subTotal;
        return isOver && isWanted;
      })
      .map(({ couponType, couponTitle }) => couponType || couponTitle),

  offers: (before: Cart, after: Cart) =>
    (before.items ?? [])
      .filter((line) => {
        const now = after.items?.find(({ _id }) => _id === line._id);
        const isKept = (now?.qty ?? 0) >= (line.qty ?? 0);
        return isKept && savingOn(line) > 0 && savingOf(offerOf(line), after) === 0;
      })
      .map(({ product }) => product?.name),

  balances: (before: Cart, after: Cart) =>
    pursesOf(before).flatMap(({ paid, name }, index) => {
      const now = pursesOf(after)[index];
      const isUsedUp = now?.isChosen && !(Number(now.paid) > 0) && Number(after.grandTotal) > 0;
      return Number(paid) > 0 && isUsedUp ? name : [];
    }),
};

const couponsOf = ({ cartMeta }: Cart) =>
  (cartMeta?.couponwiseDiscount ?? []).filter(({ couponDiscount }) => Number(couponDiscount));

const offerOf = ({ product }: CartItem) => product?.cart?.groupBy?.id;
const savingOn = ({ product }: CartItem) => Number(product?.cart?.discountApplied) || 0;
const savingOf = (offer: string | null | undefined, { items }: Cart) =>
  (items ?? [])
    .filter((line) => offerOf(line) === offer)
    .reduce((sum, line) => sum + savingOn(line), 0);

function pursesOf({ giftCard, tovraReward, wallet }: Cart) {
  const { points, fromWallet } = words[store.getState().auth.language];
  const number = giftCard?.giftVoucherNumber;
  return [
    { name: number, isChosen: !!number, paid: giftCard?.redeemedAmount },
    { name: points, isChosen: tovraReward?.isApplied, paid: tovraReward?.redeemedAmount },
    { name: fromWallet, isChosen: wallet?.isApplied, paid: wallet?.redeemedAmount },
  ];
}

/** Tells what makes the same cart dearer than the shopper has seen it. */
export function getExpiredDiscountMessages(before: Cart, after: Cart): string[] {
  if (before._id !== after._id) return [];
  const texts = words[store.getState().auth.language];
  return (Object.keys(endings) as (keyof typeof endings)[]).flatMap((kind) => {
    const names = endings[kind](before, after);
    const why = kind === 'discounts' && after.cartMeta?.couponError;
    return names.length > 0 ? `${texts[kind]}: ${formatList(names)}${why ? `. ${why}` : ''}` : [];
  });
}

const words = {
  en: {
    discounts: 'Discount no longer applies',
    offers: 'Offer price no longer applies',
    balances: 'No balance left',
    points: 'Points',
    fromWallet: 'Wallet',
  },
  ar: {
    discounts: 'لم يعد هذا الخصم سارياً',
    offers: 'لم يعد بسعر العرض',
    balances: 'لم يتبقَّ رصيد للدفع به',
    points: 'النقاط',
    fromWallet: 'المحفظة',
  },
};
