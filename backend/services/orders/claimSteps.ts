import type { RequestContext } from '../../http/requestContext';
import { addDays } from '../../shop/days';
import { formatMoney, fromMinorUnits } from '../../shop/money';
import { stepsOf } from '../../shop/orders/claims';
import type { Claim } from '../../shop/orders/claims';
import type { Order } from '../../shop/orders/order';

/** The completed, current and upcoming steps of a cancellation or return. */
export function toSteps(claim: Claim, { country }: Order, { language }: RequestContext) {
  const { reached, refunds, resolution } = claim;
  const total = refunds.reduce((sum, { amount }) => sum + amount, 0);
  return stepsOf(claim).map(({ key, name }, index) => ({
    status: name[language],
    statusKey: key === 'returncompleted' && resolution === 'wallet' ? 'returncompleated' : key,
    iconStatus:
      index < reached.length - 1 ? 'previous' : index < reached.length ? 'current' : 'next',
    created_at: reached[index],
    scheduledOn: key === 'scheduledpickup' ? addDays(reached[0]!, 3) : undefined,
    remark: key === 'refundcredited' ? formatMoney(total, country) : undefined,
    resolution_type: resolution,
    amount: fromMinorUnits(total, country),
  }));
}
