import { useEffect, useRef } from 'react';

import { Analytics_Events } from '#/core/analytics';
import { logError } from '#/core/report';
import { goHome } from '#/core/routes';
import { store } from '#/core/store';
import { storeReview } from '#/platform/storeReview';

const ASKED_AFTER = 5000;

/** Asks once how the shopper likes the app; gives the way home, which may ask first. */
export function useAppReviewRequest(): () => Promise<void> {
  const isAsked = useRef(false);

  async function ask() {
    const { remoteConfig, country, language } = store.getState().auth;
    if (isAsked.current || remoteConfig.in_app_review_enabled !== '1') return;
    try {
      if (!(await storeReview.isAvailable())) return;
      isAsked.current = true;
      await storeReview.request();
      // Phones do not tell whether there was a review.
      const params = { country, language, app_review_response: true };
      Analytics_Events({ eventName: 'in_app_review', params });
    } catch (error) {
      logError(error);
    }
  }
  useEffect(() => {
    const timer = setTimeout(() => void ask(), ASKED_AFTER);
    return () => clearTimeout(timer);
  }, []);

  return async () => {
    await ask();
    goHome();
  };
}
