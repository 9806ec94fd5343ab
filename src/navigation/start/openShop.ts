import { Analytics_Events, type EventName } from '#/core/analytics';
import { getCountryData } from '#/core/constants/countries';
import { EVENT_NAME_SCREEN_VIEW, EVENT_NAME_SCREEN_VIEW_COMPLETE } from '#/core/constants/events';
import { SCREEN_NAME_SPLASH } from '#/core/constants/screens';
import { logError } from '#/core/report';
import { resetTo } from '#/core/routes';
import { type RootState, store } from '#/core/store';
import { setCountry } from '#/core/store/auth';
import { waitAtMost } from '#/core/wait';
import { localisation } from '#/platform/localisation';
import { restart } from '#/platform/updates';
import { getHomePage } from '#/services/content';

import { forgetLaunchLink } from '../links/useDeepLinks';
import { isUpdateRequired } from '../overlays/isUpdateRequired';
import { loadBuiltInTexts, loadSettings } from './loadSettings';
import { restoreSession } from './restoreSession';

/** Restores the session, then opens the tabs or the country selection. */
export async function openShop() {
  report(EVENT_NAME_SCREEN_VIEW);
  forgetLaunchLink();
  const hasCountry = await restoreSession();
  if (updateLayoutDirection()) return;

  void loadSettings();
  loadBuiltInTexts().catch(logError);
  const isCountryKnown = hasCountry || localisation.region === 'ae';
  if (isCountryKnown) fetchHomePage();
  // Opens with the built-in settings if none were stored and the service is down.
  await waitAtMost(15_000, waitForState(hasSettings));
  // Waits on the splash screen: other screens may open sheets above the update screen.
  await waitForState(() => !isUpdateRequired());

  report(EVENT_NAME_SCREEN_VIEW_COMPLETE, { promotion_name: 'default' });
  if (!isCountryKnown) return resetTo('ChooseCountry');
  if (!hasCountry) store.dispatch(setCountry('ae'));
  resetTo('App');
}

/** Prefetches the home page for the first screen. */
function fetchHomePage() {
  const { country, language } = store.getState().auth;
  const pageId = getCountryData({ country })?.pageId;
  if (pageId) void getHomePage({ pageId, language });
}

/**
 * The layout direction is fixed at launch, so changing it requires a restart. Returns true if the
 * app restarts.
 */
function updateLayoutDirection(): boolean {
  const isArabic = store.getState().auth.language === 'ar';
  if (isArabic === localisation.isRightToLeft) return false;
  localisation.setRightToLeft(isArabic);
  void restart();
  return true;
}

const hasSettings = ({ screens }: RootState) => Object.keys(screens.screenSettings).length > 0;

function waitForState(predicate: (state: RootState) => boolean) {
  return new Promise<void>((resolve) => {
    const check = () => {
      if (!predicate(store.getState())) return;
      unsubscribe();
      resolve();
    };
    const unsubscribe = store.subscribe(check);
    check();
  });
}

const report = (eventName: EventName, params?: object) =>
  Analytics_Events({ eventName, params: { screen_name: SCREEN_NAME_SPLASH, ...params } });
