import type { Call } from '../../frame/call';
import { writeMoneyInText } from '../../shop/money';
import { consequencesOf } from '../../shop/orders/afterSales';
import type { Order, OrderedLine } from '../../shop/orders/order';
import type { Text } from '../../shop/types';

/** What else changes in an order without pieces of a line, for the shopper to know before. */
export function offerNote(order: Order, line: OrderedLine, pieces: number, call: Call): string {
  const { shop, language } = call;
  const { gifts, offers, more } = consequencesOf(shop, order, line, pieces);
  const comma = { en: ', ', ar: '، ' }[language];
  const list = (names: Text[]) => names.map((name) => `“${name[language]}”`).join(comma);
  return [
    gifts.length > 0 && withGifts[language](list(gifts.map(({ name }) => name))),
    more > 0 && withLess[language](writeMoneyInText(more, order.country), list(offers)),
  ]
    .filter(Boolean)
    .join('\n');
}

const withGifts = {
  en: (gifts: string) =>
    `Your order no longer earns its gift then: ${gifts} will be cancelled too.`,
  ar: (gifts: string) => `لن يستحق طلبك هديته بعد ذلك: سيتم إلغاء ${gifts} أيضاً.`,
};

const withLess = {
  en: (money: string, offers: string) =>
    `The rest of your order will cost ${money} more, because this offer no longer applies: ${offers}. You get back that much less.`,
  ar: (money: string, offers: string) =>
    `ستزيد تكلفة بقية طلبك بمقدار ${money} لأن هذا العرض لن يسري بعد ذلك: ${offers}. وسيقل المبلغ المسترد بالقدر نفسه.`,
};
