import type { RefundPreview } from '#/core/records/orders';

import type { RequestContext } from '../../http/requestContext';
import { fromMinorUnits, formatMoneyInline } from '../../shop/money';
import type { MinorUnits } from '../../shop/money';
import { consequencesOf, previewRefund } from '../../shop/orders/afterSales';
import type { Order, OrderedLine } from '../../shop/orders/order';
import type { Text } from '../../shop/types';

/** Previews the refund for cancelling or returning items, with any lost gifts and offers. */
export function toConsequence(
  order: Order,
  line: OrderedLine,
  qty: number,
  context: RequestContext,
): RefundPreview {
  const { shop, language } = context;
  const { gifts, offers, priceIncrease } = consequencesOf(shop, order, line, qty);
  const comma = { en: ', ', ar: '، ' }[language];
  const list = (names: Text[]) => names.map((name) => `“${name[language]}”`).join(comma);
  // Matches the app’s format for refunds.
  const money = (minorUnits: MinorUnits) =>
    formatMoneyInline(minorUnits, order.country).replace(/\.0+$/, '');
  const { refund, dueReduction } = previewRefund(shop, order, line, qty);
  const notes = [
    gifts.length > 0 && lostGiftTexts[language](list(gifts.map(({ name }) => name))),
    priceIncrease > 0 && lostOfferTexts[language](money(priceIncrease), list(offers)),
    refund > 0 && dueReduction > 0 && lowerDueTexts[language](money(dueReduction)),
  ];
  return {
    refund: fromMinorUnits(refund, order.country),
    note: notes.filter(Boolean).join('\n'),
  };
}

const lowerDueTexts = {
  en: (money: string) => `You’ll pay ${money} less on delivery.`,
  ar: (money: string) => `ستدفع عند الاستلام مبلغاً أقل بمقدار ${money}.`,
};

const lostGiftTexts = {
  en: (gifts: string) =>
    `Your order will no longer qualify for its free gift, so ${gifts} will be cancelled too.`,
  ar: (gifts: string) => `لن يستحق طلبك هديته بعد ذلك: سيتم إلغاء ${gifts} أيضاً.`,
};

const lostOfferTexts = {
  en: (money: string, offers: string) =>
    `The rest of your order will cost ${money} more, because this offer will no longer apply: ${offers}.`,
  ar: (money: string, offers: string) =>
    `ستزيد تكلفة بقية طلبك بمقدار ${money} لأن هذا العرض لن يسري بعد ذلك: ${offers}.`,
};
