import { useLanguage } from '#/components';
import { money } from '#/core/format';
import type { Consequence } from '#/core/records/orders';

import { AlertBoxMain } from './AlertBoxMain';

const words = {
  en: { back: (sum: string) => `You get back ${sum}.`, nothing: 'Nothing is paid back.' },
  ar: { back: (sum: string) => `ستسترد ${sum}.`, nothing: 'لن يُرد أي مبلغ.' },
};

interface ConsequenceBoxProps {
  consequence?: Consequence;
  currency?: string;
  /** Nobody expects money back that was never paid. */
  isUnpaid?: boolean;
}

/** What goods bring with them that leave an order, for the shopper to know before. */
export function ConsequenceBox({ consequence = {}, currency, isUnpaid }: ConsequenceBoxProps) {
  const { back, nothing } = words[useLanguage()];
  const { note, refund } = consequence;
  const isTold = refund !== undefined && (Number(refund) > 0 || !isUnpaid);
  const sum = isPaidBack(consequence) ? back(money(currency, refund ?? 0)) : nothing;
  const told = [note, isTold && sum].filter(Boolean).join('\n');
  return told ? <AlertBoxMain type="info_1" description={told} /> : null;
}

/** Whether any money comes back; a service that does not tell may well send some. */
export const isPaidBack = ({ refund }: Consequence = {}) =>
  refund === undefined || Number(refund) > 0;
