import { useLanguage } from '#/components';
import { formatMoney } from '#/core/format';
import type { RefundPreview } from '#/core/records/orders';

import { AlertBoxMain } from './AlertBoxMain';

const words = {
  en: {
    back: (sum: string) => `You’ll be refunded ${sum}.`,
    nothing: 'You won’t receive a refund.',
  },
  ar: { back: (sum: string) => `ستسترد ${sum}.`, nothing: 'لن يُرد أي مبلغ.' },
};

interface RefundNoticeProps {
  consequence?: RefundPreview;
  currency?: string;
  /** Nobody expects money back that was never paid. */
  isUnpaid?: boolean;
}

/** What goods bring with them that leave an order, for the shopper to know before. */
export function RefundNotice({ consequence = {}, currency, isUnpaid }: RefundNoticeProps) {
  const { back, nothing } = words[useLanguage()];
  const { note, refund } = consequence;
  const isTold = refund !== undefined && (Number(refund) > 0 || !isUnpaid);
  const sum = hasRefund(consequence) ? back(formatMoney(currency, refund ?? 0)) : nothing;
  const told = [note, isTold && sum].filter(Boolean).join('\n');
  return told ? <AlertBoxMain type="info_1" description={told} /> : null;
}

/** Whether any money comes back; a service that does not tell may well send some. */
export const hasRefund = ({ refund }: RefundPreview = {}) =>
  refund === undefined || Number(refund) > 0;
