import { Analytics_Events } from '#/core/analytics';
import { EVENT_NAME_IN_APP_REVIEW } from '#/core/constants/events';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { PDP_REVIEW_ASKED, PDP_VISIT_COUNT } from '#/core/constants/storageKeys';
import { store } from '#/core/store';
import { wait } from '#/core/wait';
import { storeReview } from '#/platform/storeReview';

/** Counts the visit. After enough visits, prompts the customer once for an app review. */
export async function handleInAppReview() {
  if (!isEnabled()) return;
  const { in_app_review_timer_ms: delayMs, review_after_pdp_visit: minVisits } = getRemoteConfig();
  await PDP_VISIT_COUNT.update((count = 0) => count + 1);
  await wait(Number(delayMs || 15000));

  const visits = (await PDP_VISIT_COUNT.get()) ?? 0;
  if (!minVisits || visits <= Number(minVisits)) return;
  const wasAsked = (await PDP_REVIEW_ASKED.get()) === '1';
  if (wasAsked || !isEnabled() || !(await storeReview.isAvailable())) return;

  await PDP_REVIEW_ASKED.set('1');
  const app_review_response = await storeReview.request();
  const { country, language } = store.getState().auth;
  Analytics_Events({
    eventName: EVENT_NAME_IN_APP_REVIEW,
    params: { country, language, screen_name: SCREEN_NAME_PDP, app_review_response },
  });
}

const getRemoteConfig = () => store.getState().auth.remoteConfig;

const isEnabled = () => getRemoteConfig().in_app_review_enabled_pdp === '1';
