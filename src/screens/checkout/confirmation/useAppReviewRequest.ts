import { useEffect, useRef } from 'react';

import { Analytics_Events } from '#/core/analytics';
import { logError } from '#/core/report';
import { goHome } from '#/core/routes';
import { store } from '#/core/store';
import { storeReview } from '#/platform/storeReview';

const REVIEW_DELAY = 5000;

/**
 * Requests an app review once, after a delay or when the customer continues. Returns the handler
 * for continuing.
 */
export function useAppReviewRequest(): () => Promise<void> {
  const hasRequested = useRef(false);

  async function requestReview() {
    const { remoteConfig, country, language } = store.getState().auth;
    if (hasRequested.current || remoteConfig.in_app_review_enabled !== '1') return;
    try {
      if (!(await storeReview.isAvailable())) return;
      hasRequested.current = true;
      await storeReview.request();
      // The system doesn’t reveal whether a review was submitted.
      const params = { country, language, app_review_response: true };
      Analytics_Events({ eventName: 'in_app_review', params });
    } catch (error) {
      logError(error);
    }
  }
  useEffect(() => {
    const timer = setTimeout(() => void requestReview(), REVIEW_DELAY);
    return () => clearTimeout(timer);
  }, []);

  return async () => {
    await requestReview();
    goHome();
  };
}
