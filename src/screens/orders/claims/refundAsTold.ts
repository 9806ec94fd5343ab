import type { Consequence } from '#/core/records/orders';
import { errorToast } from '#/core/report';
import { store } from '#/core/store';
import { ordersHaveChanged } from '#/core/store/myAccount';

/**
 * Whether goods still bring back what the shopper has read. Another device may have changed their order
 * since: then the page shows the new sum, and the shopper decides again.
 */
export function isRefundAsTold(now?: Consequence, told?: Consequence): boolean {
  if (now?.refund === undefined || now.refund === told?.refund) return true;
  store.dispatch(ordersHaveChanged());
  errorToast(refundHasChanged[store.getState().auth.language]);
  return false;
}

const refundHasChanged = {
  en: 'You would get back another amount by now. Please check it before you go on.',
  ar: 'تغيّر المبلغ الذي ستسترده. يرجى مراجعته قبل المتابعة.',
};
