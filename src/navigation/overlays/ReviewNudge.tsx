import { useEffect, useState, useSyncExternalStore } from 'react';

import { COMPONENT_NAME_REVIEW_QUICKPOPUP } from '#/core/constants/componentKeys';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { logError } from '#/core/report';
import { useConfig } from '#/core/settings';
import { openSheet } from '#/core/sheets';
import { useAppSelector } from '#/core/store';
import { wait } from '#/core/wait';
import { useHasOverlay } from '#/platform/overlay';
import { createSessionCheck } from '#/services/session';

import { container } from '../container';

const switches = { isEnable: true };

/**
 * Asks a customer once in a run about an order that has arrived. Nobody asked for it, so it waits
 * until the shopper is among the tabs, with nothing open above them.
 */
export function ReviewNudge() {
  const isSignedIn = useAppSelector((state) => !!state.auth.authToken);
  const { isEnable } = useConfig(SCREEN_NAME_HOME, COMPONENT_NAME_REVIEW_QUICKPOPUP, switches);
  const isWanted = isSignedIn && isEnable;
  const [offer, setOffer] = useState<Offer>();
  useEffect(() => {
    if (isWanted) findOffer().then(setOffer).catch(logError);
  }, [isWanted]);

  const isFree = !useHasOverlay();
  const isAmongTabs = useSyncExternalStore(watchScreens, isOnTabs);
  useEffect(() => {
    if (isFree && isAmongTabs) offer?.open();
  }, [offer, isFree, isAmongTabs]);
  return null;
}

interface Offer {
  /** Once; never for somebody else, or in another country. */
  open: () => void;
}

let wasAsked = false;

async function findOffer(): Promise<Offer | undefined> {
  if (wasAsked) return;
  wasAsked = true;
  const isSameShopper = createSessionCheck();
  const { findOrderToReview } = await import('#/screens/orders/review/nudge');
  const review = await findOrderToReview();
  if (!review) return;
  await wait(3000);
  let isOpen = false;
  return {
    open() {
      if (!isOpen && isSameShopper()) openSheet('review', review);
      isOpen = true;
    },
  };
}

const watchScreens = (changed: () => void) => container.addListener('state', changed);

const isOnTabs = () =>
  container.isReady() && container.getRootState()?.routes.at(-1)?.name === 'App';
