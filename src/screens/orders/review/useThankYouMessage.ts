import { useState } from 'react';

import { Analytics_Events } from '#/core/analytics';
import { EVENT_NAME_REVIEW_SUBMIT } from '#/core/constants/events';
import type { Sheets } from '#/core/sheets';
import { store } from '#/core/store';
import { wait } from '#/core/wait';

/** Reports the review and shows a thank-you message for a second. */
export function useThankYouMessage(
  cta: Sheets['review']['mode'],
): [isSent: boolean, showThanks: () => Promise<void>] {
  const [isSent, setSent] = useState(false);
  return [
    isSent,
    async () => {
      setSent(true);
      const { country, language } = store.getState().auth;
      Analytics_Events({
        eventName: EVENT_NAME_REVIEW_SUBMIT,
        params: { country, language, cta, source: 'mobileApp' },
      });
      await wait(1000);
    },
  ];
}
