/*
 * Describes cancellations and returns and the steps they go through. A claim stores only the
 * timestamps of the steps it has reached; their meaning comes from the position in the list that
 * `stepsOf` returns for it. `advanceOrder` adds the timestamps, and `hasReached` reads them.
 */
import type { Text } from '../types';
import type { Order, OrderedLine, OrderedShipment } from './order';
import type { Refund } from './refunds';

/** "cashondelivery" cancels an item that isn’t paid yet. */
export const resolutions = ['refund', 'wallet', 'exchange', 'cashondelivery'] as const;

/** A cancellation or return. */
export interface Claim {
  kind: 'cancel' | 'return';
  reason: string;
  resolution: (typeof resolutions)[number];
  /**
   * Empty for an exchange or if nothing was paid. Whether it's empty decides which steps the claim
   * has, so that must not change once the claim is under way.
   */
  refunds: Refund[];
  /** Timestamps of the steps reached so far. */
  reached: string[];
}

export interface ReturnRequest extends Pick<Claim, 'reason' | 'resolution'> {
  qty: number;
  condition: string;
  comments: string;
  /** The pickup slot, such as "09:00-13:00". */
  time: string;
  photos: File[];
}

/**
 * Refers to the order, shipment and line themselves, which are compared by identity elsewhere.
 */
export interface Return extends Claim, ReturnRequest {
  number: string;
  order: Order;
  shipment: OrderedShipment;
  line: OrderedLine;
}

interface Step {
  key: string;
  name: Text;
  /** Skipped without a refund. */
  isRefund?: boolean;
}

/**
 * In the order in which they are reached. The key "refundcredited" also triggers the crediting of
 * refunds, so it can't be renamed here alone.
 */
const steps: Record<Claim['kind'], Step[]> = {
  cancel: [
    { key: 'cancelrequested', name: { en: 'Cancellation requested', ar: 'تم طلب الإلغاء' } },
    {
      key: 'cancelapproved',
      name: { en: 'Cancellation approved', ar: 'تمت الموافقة على الإلغاء' },
    },
    {
      key: 'refundcredited',
      name: { en: 'Refund credited', ar: 'تم رد المبلغ' },
      isRefund: true,
    },
  ],
  return: [
    { key: 'receivedreturnrequest', name: { en: 'Return requested', ar: 'تم طلب الإرجاع' } },
    { key: 'returnapproved', name: { en: 'Return approved', ar: 'تمت الموافقة على الإرجاع' } },
    { key: 'scheduledpickup', name: { en: 'Pickup scheduled', ar: 'تم تحديد موعد الاستلام' } },
    { key: 'itempicked', name: { en: 'Item picked up', ar: 'تم استلام المنتج' } },
    { key: 'itemreceivedathub', name: { en: 'Item received', ar: 'وصل المنتج إلينا' } },
    { key: 'itemverified', name: { en: 'Item checked', ar: 'تم فحص المنتج' } },
    {
      key: 'refundinitated',
      name: { en: 'Refund initiated', ar: 'بدأ رد المبلغ' },
      isRefund: true,
    },
    {
      key: 'refundcredited',
      name: { en: 'Refund credited', ar: 'تم رد المبلغ' },
      isRefund: true,
    },
    { key: 'returncompleted', name: { en: 'Return completed', ar: 'اكتمل الإرجاع' } },
  ],
};

/**
 * A return has 9 steps with a refund and 7 without, where "itemverified" leads straight to
 * "returncompleted".
 */
export const stepsOf = ({ kind, refunds }: Claim): Step[] =>
  steps[kind].filter(({ isRefund }) => !isRefund || refunds.length > 0);

/**
 * With 2 timestamps, the first 2 steps count as reached. A step that this claim skips is never
 * reached.
 */
export const hasReached = (claim: Claim, step: string): boolean =>
  stepsOf(claim)
    .slice(0, claim.reached.length)
    .some(({ key }) => key === step);
