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

import { isUpdateRequired } from '../overlays/isUpdateRequired';
import { loadBuiltInTexts, loadSettings } from './loadSettings';
import { restoreSession } from './restoreSession';

/** Leads from the splash to the tabs, or to the choice of a country that nobody has made yet. */
export async function openShop() {
  report(EVENT_NAME_SCREEN_VIEW);
  const hasCountry = await restoreSession();
  if (turnLayout()) return;

  void loadSettings();
  loadBuiltInTexts().catch(logError);
  const knowsWay = hasCountry || localisation.region === 'ae';
  if (knowsWay) fetchHomePage();
  // With neither a service nor settings of an earlier run, the built-in ones have to do.
  await waitAtMost(15_000, until(hasSettings));
  // Further screens may open sheets, which must not cover the one that asks for an update.
  await until(() => !isUpdateRequired());

  report(EVENT_NAME_SCREEN_VIEW_COMPLETE, { promotion_name: 'default' });
  if (!knowsWay) return resetTo('ChooseCountry');
  if (!hasCountry) store.dispatch(setCountry('ae'));
  resetTo('App');
}

/** Asked for early, so that the first screen finds it in the store. */
function fetchHomePage() {
  const { country, language } = store.getState().auth;
  const pageId = getCountryData({ country })?.pageId;
  if (pageId) void getHomePage({ pageId, language });
}

/**
 * The layout's direction is fixed for a run, so a language that reads the other way needs a
 * restart.
 */
function turnLayout(): boolean {
  const isArabic = store.getState().auth.language === 'ar';
  if (isArabic === localisation.isRightToLeft) return false;
  localisation.setRightToLeft(isArabic);
  void restart();
  return true;
}

const hasSettings = ({ screens }: RootState) => Object.keys(screens.screenSettings).length > 0;

function until(holds: (state: RootState) => boolean) {
  return new Promise<void>((resolve) => {
    const look = () => {
      if (!holds(store.getState())) return;
      stop();
      resolve();
    };
    const stop = store.subscribe(look);
    look();
  });
}

const report = (eventName: EventName, more?: object) =>
  Analytics_Events({ eventName, params: { screen_name: SCREEN_NAME_SPLASH, ...more } });
