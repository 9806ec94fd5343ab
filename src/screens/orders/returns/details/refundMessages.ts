import { espTransform, replaceVariables } from '#/core/format';
import type { QueueHistoryStatus } from '#/core/records/orders';

/** What there is to say of the money at some steps of a return. */
export interface RefundMessage {
  /** The keys of the steps. */
  status: string[];
  message: string;
  /** The message tells `{currency}` and `{amount}`. */
  replace?: boolean;
}

const underWay = [
  'returnapproved',
  'scheduledpickup',
  'itempicked',
  'itemreceivedathub',
  'itemverified',
];

export const walletModeMessages: RefundMessage[] = [
  {
    status: ['receivedreturnrequest'],
    message:
      'Refund is issued after picking-up your return. Once its issued, the amount will be credited to your wallet account.',
  },
  {
    status: underWay,
    message:
      'Your refund is currently being processed. Once issued, the amount will be credited to your wallet account',
  },
  {
    status: ['refundinitated'],
    message: 'Your refund has been issued and will be credited to your wallet account.',
  },
  {
    status: ['refundcredited', 'returncompleated'],
    replace: true,
    message:
      'Your refund has been processed and successfully credited {currency} {amount} to your wallet account.',
  },
];

export const originalPaymentModeMessages: RefundMessage[] = [
  {
    status: ['receivedreturnrequest'],
    message:
      'Refund is issued after picking-up your return. Once its issued, it may take up to 7 days to reflect in your bank account. In some situations, refund may take longer.',
  },
  {
    status: underWay,
    message:
      'Your refund is currently being processed. Once issued, it may take up to 7 days to appear in your bank account.In some situations, refund may take longer.',
  },
  {
    status: ['refundinitated'],
    message:
      'Your refund has been issued, it may take up to 7 days to reflect in your bank account. In some situations, refund may take longer.',
  },
  {
    status: ['refundcredited', 'returncompleted'],
    replace: true,
    message:
      'Your refund {currency} {amount} has been processed, it may take up to 7 days to reflect in your bank account. In some situations, refund may take longer.',
  },
];

/** What the shopper is told of the money at this step. */
export function getMessageByStatus(
  { statusKey = '', resolution_type = '', amount }: QueueHistoryStatus,
  currency: string | undefined,
  messages: Partial<Record<string, RefundMessage[]>>,
): string {
  const found = messages[resolution_type]?.find(({ status }) => status?.includes(statusKey));
  if (!found?.replace) return found?.message ?? '';
  return replaceVariables(found.message, {
    currency,
    amount: espTransform(amount, { atCheckout: true }),
  });
}
