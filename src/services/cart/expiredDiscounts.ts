import { formatList } from '#/core/format';
import type { CartItem, CartOutput } from '#/core/records/cart';
import { store } from '#/core/store';

type Cart = Partial<CartOutput>;

/** Names the discounts of each kind that no longer apply, unless the customer removed them. */
const findExpired = {
  discounts: (before: Cart, after: Cart) =>
    getActiveDiscounts(before)
      .filter(({ couponRuleId, couponType }) => {
        const hasEnded = !getActiveDiscounts(after).some(
          (other) => other.couponRuleId === couponRuleId,
        );
        // The cart names its coupon, but not the card that a bank offer depends on.
        const isStillSelected = couponType
          ? couponType === after.coupon?.code
          : before.subTotal !== after.subTotal;
        return hasEnded && isStillSelected;
      })
      .map(({ couponType, couponTitle }) => couponType || couponTitle),

  offers: (before: Cart, after: Cart) =>
    (before.items ?? [])
      .filter((line) => {
        const current = after.items?.find(({ _id }) => _id === line._id);
        const isStillSelected = (current?.qty ?? 0) >= (line.qty ?? 0);
        return (
          isStillSelected && getSaving(line) > 0 && getOfferSaving(getOfferId(line), after) === 0
        );
      })
      .map(({ product }) => product?.name),

  balances: (before: Cart, after: Cart) =>
    getBalances(before).flatMap(({ paid, name }, index) => {
      const current = getBalances(after)[index];
      const isUsedUp =
        current?.isApplied && !(Number(current.paid) > 0) && Number(after.grandTotal) > 0;
      return Number(paid) > 0 && isUsedUp ? name : [];
    }),
};

const getActiveDiscounts = ({ cartMeta }: Cart) =>
  (cartMeta?.couponwiseDiscount ?? []).filter(({ couponDiscount }) => Number(couponDiscount));

const getOfferId = ({ product }: CartItem) => product?.cart?.groupBy?.id;
const getSaving = ({ product }: CartItem) => Number(product?.cart?.discountApplied) || 0;
const getOfferSaving = (offerId: string | null | undefined, { items }: Cart) =>
  (items ?? [])
    .filter((line) => getOfferId(line) === offerId)
    .reduce((sum, line) => sum + getSaving(line), 0);

function getBalances({ giftCard, tovraReward, wallet }: Cart) {
  const text = texts[store.getState().auth.language];
  const number = giftCard?.giftVoucherNumber;
  return [
    { name: number, isApplied: !!number, paid: giftCard?.redeemedAmount },
    { name: text.points, isApplied: tovraReward?.isApplied, paid: tovraReward?.redeemedAmount },
    { name: text.wallet, isApplied: wallet?.isApplied, paid: wallet?.redeemedAmount },
  ];
}

/** Explains why a cart became more expensive although the customer didn’t remove a discount. */
export function getExpiredDiscountMessages(before: Cart, after: Cart): string[] {
  if (before._id !== after._id) return [];
  const text = texts[store.getState().auth.language];
  return (Object.keys(findExpired) as (keyof typeof findExpired)[]).flatMap((kind) => {
    const names = findExpired[kind](before, after);
    const reason = kind === 'discounts' && after.cartMeta?.couponError;
    return names.length > 0
      ? `${text[kind]}: ${formatList(names)}${reason ? `. ${reason}` : ''}`
      : [];
  });
}

const texts = {
  en: {
    discounts: 'Discount no longer applies',
    offers: 'Offer price no longer applies',
    balances: 'No balance left',
    points: 'Points',
    wallet: 'Wallet',
  },
  ar: {
    discounts: 'لم يعد هذا الخصم سارياً',
    offers: 'لم يعد بسعر العرض',
    balances: 'لم يتبقَّ رصيد للدفع به',
    points: 'النقاط',
    wallet: 'المحفظة',
  },
};
