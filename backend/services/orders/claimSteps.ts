import { text } from '../../data/text';
import type { RequestContext } from '../../http/requestContext';
import { findGiftCard } from '../../shop/cart/giftCards';
import type { BalanceType } from '../../shop/cart/balances';
import { addDays } from '../../shop/days';
import { fromMinorUnits, formatMoneyInline } from '../../shop/money';
import type { MinorUnits } from '../../shop/money';
import { hasReached, stepsOf } from '../../shop/orders/claims';
import type { Claim } from '../../shop/orders/claims';
import type { Order } from '../../shop/orders/order';
import { refundDestination } from '../../shop/orders/refunds';
import type { Refund } from '../../shop/orders/refunds';
import type { Text } from '../../shop/types';

/** The completed, current and upcoming steps of a cancellation or return. */
export function toSteps(claim: Claim, order: Order, context: RequestContext) {
  const { language } = context;
  const { reached, resolution } = claim;
  const refundsByDestination = groupRefunds(claim, order);
  const bankAmount = refundsByDestination.get('method') ?? 0;
  const totalAmount = [...refundsByDestination.values()].reduce((sum, amount) => sum + amount, 0);
  const hasRefundText = resolution === 'refund' ? bankAmount > 0 : totalAmount > 0;
  return stepsOf(claim).map(({ key, name }, index) => ({
    status: name[language],
    statusKey: key === 'returncompleted' && resolution === 'wallet' ? 'returncompleated' : key,
    iconStatus:
      index < reached.length - 1 ? 'previous' : index < reached.length ? 'current' : 'next',
    created_at: reached[index],
    scheduledOn: key === 'scheduledpickup' ? addDays(reached[0]!, 3) : undefined,
    remark: key === 'refundcredited' ? formatRefunds(claim, order, context) : undefined,
    // The app’s refund text covers only the payment method. Other refunds are in the remark.
    resolution_type: hasRefundText ? resolution : '',
    amount: fromMinorUnits(resolution === 'refund' ? bankAmount : totalAmount, order.country),
  }));
}

/** Sums up refunds by destination. */
function groupRefunds(
  { refunds, resolution }: Claim,
  order: Order,
): Map<Refund['source'], MinorUnits> {
  const refundsByDestination = new Map<Refund['source'], MinorUnits>();
  for (const { source, amount } of refunds) {
    const destination = refundDestination(order, resolution, source);
    if (amount > 0)
      refundsByDestination.set(destination, (refundsByDestination.get(destination) ?? 0) + amount);
  }
  return refundsByDestination;
}

const balanceLabels: Record<BalanceType, Text> = {
  wallet: text('Wallet', 'المحفظة'),
  points: text('Tovra points', 'نقاط توفرا'),
  giftCard: text('Gift card', 'بطاقة الهدايا'),
};
const spentPointsLabel = text(
  'Deducted for points you earned on these items and have already spent',
  'محتجز مقابل نقاط مُنحت مع المنتجات وتم إنفاقها',
);

/** One line per refund, e.g. "Gift card: AED 50.00". */
function formatRefunds(claim: Claim, order: Order, { shop, language }: RequestContext): string {
  const refundsByDestination = groupRefunds(claim, order);
  const rows = [...refundsByDestination].map(([destination, amount]): [Text, MinorUnits] => [
    destination === 'method' ? order.payment.title : balanceLabels[destination],
    amount,
  ]);
  if (claim.spentPoints) rows.push([spentPointsLabel, claim.spentPoints]);
  const lines = rows.map(
    ([name, amount]) => `${name[language]}: ${formatMoneyInline(amount, order.country)}`,
  );
  const card = findGiftCard(shop, order.giftCard ?? '');
  if (card && refundsByDestination.has('giftCard') && hasReached(claim, 'refundcredited')) {
    lines.push(useByTexts[language](card.number, card.validUpTo.slice(0, 10)));
  }
  return lines.join('\n');
}

/** The customer may no longer have the gift card, or its validity may have been extended. */
const useByTexts = {
  en: (number: string, day: string) => `Use gift card ${number} by ${day}`,
  ar: (number: string, day: string) => `يمكن استخدام بطاقة الهدايا ${number} حتى ${day}`,
};
