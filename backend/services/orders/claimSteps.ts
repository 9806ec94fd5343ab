import { claimSteps } from '../../shop/orders/claims';
import type { Claim } from '../../shop/orders/claims';
import { dayAfter } from '../../shop/days';
import { toAmount } from '../../shop/money';
import type { Order } from '../../shop/orders/order';

/** The whole way of a claim, with what lies behind it and what is still to come. */
export function toSteps(
  { kind, reached, resolution, refunds }: Claim,
  { country, language }: Order,
) {
  const amount = refunds.reduce((sum, refund) => sum + refund.amount, 0);
  return claimSteps[kind].map(({ key, name }, index) => ({
    status: name[language],
    statusKey: key === 'returncompleted' && resolution === 'wallet' ? 'returncompleated' : key,
    iconStatus:
      index < reached.length - 1 ? 'previous' : index < reached.length ? 'current' : 'next',
    created_at: reached[index],
    scheduledOn: key === 'scheduledpickup' ? dayAfter(reached[0]!, 3) : undefined,
    resolution_type: resolution,
    amount: toAmount(amount, country),
  }));
}
