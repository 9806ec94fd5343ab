import type { RefundPreview } from '#/core/records/orders';
import { errorToast } from '#/core/report';
import { store } from '#/core/store';
import { invalidateOrderData } from '#/core/queryKeys';

/**
 * Compares the refund with the displayed one, as the order may have changed on another device. If
 * it differs, reloads the orders, so that the customer can decide again.
 */
export function checkRefundUnchanged(
  current?: RefundPreview,
  displayedRefund?: RefundPreview,
): boolean {
  if (current?.refund === undefined || current.refund === displayedRefund?.refund) return true;
  invalidateOrderData();
  errorToast(refundChangedTexts[store.getState().auth.language]);
  return false;
}

const refundChangedTexts = {
  en: 'Your refund amount has changed. Please review it before you continue.',
  ar: 'تغيّر المبلغ الذي ستسترده. يرجى مراجعته قبل المتابعة.',
};
