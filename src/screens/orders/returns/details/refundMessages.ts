import { espTransform, replaceVariables } from '#/core/format';
import { type RefundMessage, getRefundMessages } from '#/core/orders/refundMessages';
import type { QueueHistoryStatus } from '#/core/records/orders';

export const walletModeMessages = getRefundMessages({
  requested:
    'Refund is issued after picking-up your return. Once its issued, the amount will be credited to your wallet account.',
  underWay:
    'Your refund is currently being processed. Once issued, the amount will be credited to your wallet account',
  issued: 'Your refund has been issued and will be credited to your wallet account.',
  credited:
    'Your refund has been processed and successfully credited {currency} {amount} to your wallet account.',
});

export const originalPaymentModeMessages = getRefundMessages({
  requested:
    'Refund is issued after picking-up your return. Once its issued, it may take up to 7 days to reflect in your bank account. In some situations, refund may take longer.',
  underWay:
    'Your refund is currently being processed. Once issued, it may take up to 7 days to appear in your bank account.In some situations, refund may take longer.',
  issued:
    'Your refund has been issued, it may take up to 7 days to reflect in your bank account. In some situations, refund may take longer.',
  credited:
    'Your refund {currency} {amount} has been processed, it may take up to 7 days to reflect in your bank account. In some situations, refund may take longer.',
});

export function getMessageByStatus(
  { statusKey = '', resolution_type = '', amount }: QueueHistoryStatus,
  currency: string | undefined,
  messages: Partial<Record<string, RefundMessage[]>>,
): string {
  const refundMessage = messages[resolution_type]?.find(({ status }) =>
    status?.includes(statusKey),
  );
  if (!refundMessage?.replace) return refundMessage?.message ?? '';
  return replaceVariables(refundMessage.message, {
    currency,
    amount: espTransform(amount, { atCheckout: true }),
  });
}
