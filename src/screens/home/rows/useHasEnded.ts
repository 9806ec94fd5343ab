import type { PageRow } from '#/core/records/content';

/** Whether an offer was over when its row was last drawn: no row goes while a shopper looks at it. */
export function useHasEnded({ countDownTimerEndDate }: PageRow): boolean {
  'use no memo'; // The clock changes the answer.
  return Boolean(countDownTimerEndDate) && Date.now() > Date.parse(String(countDownTimerEndDate));
}
