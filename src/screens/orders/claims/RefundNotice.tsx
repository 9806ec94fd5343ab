import { useLanguage } from '#/components';
import { formatMoney } from '#/core/format';
import type { RefundPreview } from '#/core/records/orders';

import { AlertBoxMain } from './AlertBoxMain';

const refundTexts = {
  en: {
    formatRefund: (amount: string) => `You’ll be refunded ${amount}.`,
    noRefund: 'You won’t receive a refund.',
  },
  ar: {
    formatRefund: (amount: string) => `ستسترد ${amount}.`,
    noRefund: 'لن يُرد أي مبلغ.',
  },
};

interface RefundNoticeProps {
  consequence?: RefundPreview;
  currency?: string;
  /** Hides "no refund" for orders that weren’t paid yet. */
  isUnpaid?: boolean;
}

/** The effect of a cancellation or return on the refund, shown before it’s confirmed. */
export function RefundNotice({ consequence = {}, currency, isUnpaid }: RefundNoticeProps) {
  const { formatRefund, noRefund } = refundTexts[useLanguage()];
  const { note, refund } = consequence;
  const showsRefund = refund !== undefined && (Number(refund) > 0 || !isUnpaid);
  const refundText = hasRefund(consequence)
    ? formatRefund(formatMoney(currency, refund ?? 0))
    : noRefund;
  const description = [note, showsRefund && refundText].filter(Boolean).join('\n');
  return description ? <AlertBoxMain type="info_1" description={description} /> : null;
}

/** Assumes a refund if the service doesn’t return an amount. */
export const hasRefund = ({ refund }: RefundPreview = {}) =>
  refund === undefined || Number(refund) > 0;
