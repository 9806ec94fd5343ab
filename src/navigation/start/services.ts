import { env } from '#/core/config/env';
import {
  ATTRIBUTION_VALUE_KEY,
  DEEP_LINK_URL_IF_NO_COUNTRY_SELECTED,
} from '#/core/constants/storageKeys';
import { crash_report_identify_user, logError, registerSessionRules } from '#/core/report';
import { store } from '#/core/store';
import { setAppInstanceId } from '#/core/store/auth';
import { attribution } from '#/platform/attribution';
import { askForTracking } from '#/platform/consent';
import { crashReports } from '#/platform/crashReports';
import { device } from '#/platform/device';
import { deviceStore } from '#/platform/deviceStore';
import { productAnalytics } from '#/platform/productAnalytics';
import { push } from '#/platform/push';
import { keepUpToDate } from '#/platform/updates';
import { sessionRules } from '#/services/session';

import { getQueryParam, storeReferralCode } from '../links/referral';
import { sendEvent } from '../sendEvent';

/** What runs once per start, beside the screens. None waits for another or can stop it. */
export function startServices() {
  crashReports.start();
  registerSessionRules(sessionRules);
  void crash_report_identify_user();
  productAnalytics.setCollecting(true);
  push.addTags({ enable: '1', version: device.appVersion });
  keepUpToDate();
  for (const step of [tellInstance, startAttribution, askConsent]) step().catch(logError);
}

async function tellInstance() {
  store.dispatch(setAppInstanceId(await productAnalytics.appInstanceId()));
}

async function startAttribution() {
  const environment = env.attributionEnv === 'sandbox' ? 'sandbox' : 'production';
  const { deferredLink, ...installation } = await attribution.start(environment);
  await deviceStore.set(ATTRIBUTION_VALUE_KEY, JSON.stringify(installation));
  if (deferredLink) await keepDeferredLink(deferredLink);
}

/** An advert leads to its page, a friend's coupon only says who sent the shopper. */
async function keepDeferredLink(uri: string) {
  sendEvent('deffered_deeplink', { uri });
  const sender = getQueryParam(uri, 'adj_adgroup');
  if (sender?.includes('coupon_promo')) await storeReferralCode(sender);
  else await deviceStore.set(DEEP_LINK_URL_IF_NO_COUNTRY_SELECTED, uri);
}

async function askConsent() {
  sendEvent('app_att', { status: consentWords[await askForTracking()] });
}

/** As the reports of past years have them. */
const consentWords = {
  'not-determined': 'not_determinted',
  restricted: 'not_restricted',
  denied: 'denied',
  authorized: 'authorized',
};
