import type { PurseName } from '../../shop/cart/purses';
import { dayAfter } from '../../shop/days';
import { toAmount, writeMoney } from '../../shop/money';
import { claimSteps } from '../../shop/orders/claims';
import type { Claim } from '../../shop/orders/claims';
import type { Order } from '../../shop/orders/order';
import { wayBack } from '../../shop/orders/refunds';
import type { Text } from '../../shop/types';

/** The whole way of a claim, with what lies behind it and what is still to come. */
export function toSteps(claim: Claim, order: Order) {
  const { kind, reached, resolution, refunds } = claim;
  const { country, language } = order;
  const amount = refunds.reduce((sum, refund) => sum + refund.amount, 0);
  return claimSteps[kind].map(({ key, name }, index) => ({
    status: name[language],
    statusKey: key === 'returncompleted' && resolution === 'wallet' ? 'returncompleated' : key,
    iconStatus:
      index < reached.length - 1 ? 'previous' : index < reached.length ? 'current' : 'next',
    created_at: reached[index],
    scheduledOn: key === 'scheduledpickup' ? dayAfter(reached[0]!, 3) : undefined,
    remark: key === 'refundcredited' ? toldRefunds(claim, order) : undefined,
    resolution_type: resolution,
    amount: toAmount(amount, country),
  }));
}

const purses: Record<PurseName, Text> = {
  wallet: { en: 'Wallet', ar: 'المحفظة' },
  points: { en: 'Tovra points', ar: 'نقاط توفرا' },
  giftCard: { en: 'Gift card', ar: 'بطاقة الهدايا' },
};

/** What goes back, by the way that it takes: "Gift card: AED 50.00". */
function toldRefunds({ refunds, resolution }: Claim, order: Order): string {
  const amounts = new Map<string, number>();
  for (const { way, amount } of refunds) {
    const back = wayBack(order, resolution, way);
    const name = (back === 'method' ? order.payment.title : purses[back])[order.language];
    amounts.set(name, (amounts.get(name) ?? 0) + amount);
  }
  return [...amounts]
    .map(([name, amount]) => `${name}: ${writeMoney(amount, order.country).replace(' ', '\u00a0')}`)
    .join('\n');
}
