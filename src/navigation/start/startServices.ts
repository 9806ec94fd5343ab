import { Analytics_Events } from '#/core/analytics';
import {
  EVENT_NAME_DEFFFERED_DEEPLINK,
  EVENT_NAME_USER_OPT_IN_TRACKING,
  EVENT_NAME_USER_OPT_OUT_TRACKING,
} from '#/core/constants/events';
import { ATTRIBUTION_VALUE_KEY } from '#/core/constants/storageKeys';
import { crash_report_identify_user, logError } from '#/core/report';
import { store } from '#/core/store';
import { setAppInstanceId } from '#/core/store/auth';
import { setTotalMemoryInGB } from '#/core/store/plp';
import { attribution } from '#/platform/attribution';
import {
  requestTrackingPermission,
  type Consent,
  getTrackingConsent,
  withConsent,
} from '#/platform/consent';
import { crashReports } from '#/platform/crashReports';
import { device } from '#/platform/device';
import { notifications } from '#/platform/notifications';
import { productAnalytics } from '#/platform/productAnalytics';
import { push } from '#/platform/push';
import { updateOnForeground } from '#/platform/updates';

import { getReferralCode, storeReferralCode } from '../links/referral';
import { storeDeepLinkData } from '../links/storedLink';

/** What runs once per start, beside the screens. None waits for another or can stop it. */
export function startServices() {
  crashReports.start();
  void crash_report_identify_user();
  productAnalytics.setEnabled(true);
  push.addTags({ enable: '1', version: device.appVersion });
  updateOnForeground();
  notifications.clearBadge();
  if (device.os === 'android') store.dispatch(setTotalMemoryInGB(device.memoryInGb));
  for (const step of [tellInstance, askConsent]) step().catch(logError);
  withConsent(() => startAttribution().catch(logError));
}

async function tellInstance() {
  store.dispatch(setAppInstanceId(await productAnalytics.appInstanceId()));
}

async function startAttribution() {
  const { deferredLink, ...installation } = await attribution.start();
  await ATTRIBUTION_VALUE_KEY.set(installation);
  if (deferredLink) await keepDeferredLink(deferredLink);
}

/** An advert leads to its page, a friend's coupon only says who sent the shopper. */
async function keepDeferredLink(uri: string) {
  Analytics_Events({ eventName: EVENT_NAME_DEFFFERED_DEEPLINK, params: { uri } });
  const sender = getReferralCode(uri);
  if (sender) await storeReferralCode(sender);
  else await storeDeepLinkData(uri);
}

async function askConsent() {
  const isNew = (await getTrackingConsent()) === 'not-determined';
  const consent = await requestTrackingPermission();
  if (consent === 'denied') await ATTRIBUTION_VALUE_KEY.remove();
  const status = consentWords[consent];
  if (status) Analytics_Events({ eventName: 'app_att', params: { status } });
  if (!isNew) return;
  const eventName =
    consent === 'authorized' ? EVENT_NAME_USER_OPT_IN_TRACKING : EVENT_NAME_USER_OPT_OUT_TRACKING;
  Analytics_Events({ eventName, params: {} });
}

/** As the reports of past years have them. */
const consentWords: Partial<Record<Consent, string>> = {
  'not-determined': 'not_determinted',
  restricted: 'not_restricted',
  denied: 'denied',
  authorized: 'authorized',
};
