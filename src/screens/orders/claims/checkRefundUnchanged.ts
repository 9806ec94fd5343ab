import type { RefundPreview } from '#/core/records/orders';
import { errorToast } from '#/core/report';
import { store } from '#/core/store';
import { ordersChanged } from '#/core/store/myAccount';

/**
 * Whether goods still bring back what the shopper has read. Another device may have changed their order
 * since: then the page shows the new sum, and the shopper decides again.
 */
export function checkRefundUnchanged(
  now?: RefundPreview,
  displayedRefund?: RefundPreview,
): boolean {
  if (now?.refund === undefined || now.refund === displayedRefund?.refund) return true;
  store.dispatch(ordersChanged());
  errorToast(refundHasChanged[store.getState().auth.language]);
  return false;
}

const refundHasChanged = {
  en: 'Your refund amount has changed. Please review it before you continue.',
  ar: 'تغيّر المبلغ الذي ستسترده. يرجى مراجعته قبل المتابعة.',
};
