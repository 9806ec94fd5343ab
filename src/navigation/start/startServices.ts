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
import { measureServerTime } from '#/services/clients/serverTime';

import { getReferralCode, storeReferralCode } from '../links/referral';
import { storeDeepLinkData } from '../links/storedLink';
import { restartOnReturn } from './restartOnReturn';

/** Starts the services that run in the background. A failure of one doesn’t affect the others. */
export function startServices() {
  crashReports.start();
  void crash_report_identify_user();
  productAnalytics.setEnabled(true);
  push.addTags({ enable: '1', version: device.appVersion });
  updateOnForeground();
  notifications.clearBadge();
  restartOnReturn();
  if (device.os === 'android') store.dispatch(setTotalMemoryInGB(device.memoryInGb));
  for (const step of [measureServerTime, storeInstanceId, requestConsent]) step().catch(logError);
  withConsent(() => startAttribution().catch(logError));
}

async function storeInstanceId() {
  store.dispatch(setAppInstanceId(await productAnalytics.appInstanceId()));
}

async function startAttribution() {
  const { deferredLink, ...installation } = await attribution.start();
  await ATTRIBUTION_VALUE_KEY.set(installation);
  if (deferredLink) await storeDeferredLink(deferredLink);
}

/** Ads open their page once the app is ready. Referral links only store their code. */
async function storeDeferredLink(uri: string) {
  Analytics_Events({ eventName: EVENT_NAME_DEFFFERED_DEEPLINK, params: { uri } });
  const code = getReferralCode(uri);
  if (code) await storeReferralCode(code);
  else await storeDeepLinkData(uri);
}

async function requestConsent() {
  const isNew = (await getTrackingConsent()) === 'not-determined';
  const consent = await requestTrackingPermission();
  if (consent === 'denied') await ATTRIBUTION_VALUE_KEY.remove();
  const status = consentStatuses[consent];
  if (status) Analytics_Events({ eventName: 'app_att', params: { status } });
  if (!isNew) return;
  const eventName =
    consent === 'authorized' ? EVENT_NAME_USER_OPT_IN_TRACKING : EVENT_NAME_USER_OPT_OUT_TRACKING;
  Analytics_Events({ eventName, params: {} });
}

/** The values of existing reports, including their typos. */
const consentStatuses: Partial<Record<Consent, string>> = {
  'not-determined': 'not_determinted',
  restricted: 'not_restricted',
  denied: 'denied',
  authorized: 'authorized',
};
