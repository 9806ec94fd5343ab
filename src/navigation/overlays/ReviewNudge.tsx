import { useEffect, useState, useSyncExternalStore } from 'react';

import { COMPONENT_NAME_REVIEW_QUICKPOPUP } from '#/core/constants/componentKeys';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { logError } from '#/core/report';
import { useConfig } from '#/core/settings';
import { openSheet } from '#/core/sheets';
import { useAppSelector } from '#/core/store';
import { wait } from '#/core/wait';
import { useHasOverlay } from '#/platform/overlay';
import { paymentTab } from '#/platform/paymentTab';
import { createSessionCheck } from '#/services/session';

import { container } from '../container';

const defaultConfig = { isEnable: true };

/**
 * Prompts customers to review a delivered order, once per launch. It opens automatically, so it waits
 * until a tab is shown without any overlay.
 */
export function ReviewNudge() {
  const isSignedIn = useAppSelector((state) => !!state.auth.authToken);
  const { isEnable } = useConfig(SCREEN_NAME_HOME, COMPONENT_NAME_REVIEW_QUICKPOPUP, defaultConfig);
  const isActive = isSignedIn && isEnable;
  const [prompt, setPrompt] = useState<ReviewPrompt>();
  useEffect(() => {
    if (isActive) findReviewPrompt().then(setPrompt).catch(logError);
  }, [isActive]);

  const isUncovered = !useHasOverlay();
  const isTabShown = useSyncExternalStore(subscribeToNavigation, isTabOnTop);
  useEffect(() => {
    if (isUncovered && isTabShown) prompt?.open();
  }, [prompt, isUncovered, isTabShown]);
  return null;
}

interface ReviewPrompt {
  /** Opens the sheet in the same session, unless a review has been opened before. */
  open: () => void;
}

let hasOpenedReview = false;

/** Called for each opened review. One that the customer opens replaces the prompt. */
export const skipReviewPrompt = () => void (hasOpenedReview = true);

/** The website also starts when customers return from a payment page, maybe without having paid. */
let hasSearched = !!paymentTab?.paymentReturn;

async function findReviewPrompt(): Promise<ReviewPrompt | undefined> {
  if (hasSearched) return;
  hasSearched = true;
  const isSameSession = createSessionCheck();
  const { findOrderToReview } = await import('#/screens/orders/review/nudge');
  const review = await findOrderToReview();
  if (!review) return;
  await wait(3000);
  return {
    open() {
      if (!hasOpenedReview && isSameSession()) openSheet('review', review);
    },
  };
}

const subscribeToNavigation = (onChange: () => void) => container.addListener('state', onChange);

const isTabOnTop = () =>
  container.isReady() && container.getRootState()?.routes.at(-1)?.name === 'App';
