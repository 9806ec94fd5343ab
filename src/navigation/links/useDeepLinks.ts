import { useEffect } from 'react';

import { Analytics_Events } from '#/core/analytics';
import { PAGE } from '#/core/constants/componentKeys';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import {
  DEEP_LINK_URL_IF_NO_COUNTRY_SELECTED,
  HANDLED_LAUNCH_LINK,
} from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import { readConfig } from '#/core/settings';
import { attribution } from '#/platform/attribution';
import { links } from '#/platform/links';
import { type NotificationData, notifications } from '#/platform/notifications';
import { push } from '#/platform/push';
import { beforeRestart } from '#/platform/updates';

import { followLink, getLongUrl } from './followLink';
import { getNotificationLink } from './notificationLink';
import { isShopLink } from './parseDeepLink';
import { onStoredLink } from './storedLink';

/** Follows links from other apps, ads and notifications. */
export function useDeepLinks() {
  useDynamicURL();
  useStoredURL();
  usePushNotification();
}

/** The launch link, and links that are opened while the app runs. */
function useDynamicURL() {
  useEffect(() => {
    followLaunchLink().catch(logError);
    return links.addListener(followLink);
  }, []);
}

/** The tabs may be mounted more than once per launch. */
let followedLaunchLink: string | undefined;

/** On Android, the app keeps running after its window has closed, and may be launched with the same link again. */
export function forgetLaunchLink() {
  followedLaunchLink = undefined;
}

async function followLaunchLink() {
  const link = await links.getInitialLink();
  if (!link || link === followedLaunchLink) return;
  followedLaunchLink = link;

  // The system reports the launch link again when the app restarts for a language change.
  const handledLink = await HANDLED_LAUNCH_LINK.get();
  beforeRestart(() => HANDLED_LAUNCH_LINK.set(link));
  await HANDLED_LAUNCH_LINK.remove();
  if (link !== handledLink) await followLink(link);
}

/** The link that was stored before the app could open it. */
function useStoredURL() {
  useEffect(() => onStoredLink(() => followStoredLink().catch(logError)), []);
}

const defaultConfig = { takeDeepLinkFromStoredV3: false };

async function followStoredLink() {
  const stored = await DEEP_LINK_URL_IF_NO_COUNTRY_SELECTED.get();
  if (!stored) return;
  const isLaunchLink = stored === (await links.getInitialLink());
  const { takeDeepLinkFromStoredV3: isEnabled } = readConfig(SCREEN_NAME_HOME, PAGE, defaultConfig);
  if (!isEnabled && !isLaunchLink) return;

  await DEEP_LINK_URL_IF_NO_COUNTRY_SELECTED.remove();
  if (isLaunchLink) return;
  const link = await getLongUrl(stored);
  if (isShopLink(link)) await followLink(link);
}

function usePushNotification() {
  useEffect(() => {
    registerForPush().catch(logError);
    return notifications.addTapListener(followNotification);
  }, []);
}

async function registerForPush() {
  const token = await notifications.register().catch((error: unknown) => {
    logError(error);
    return null;
  });
  if (token === undefined) return;
  if (token) for (const service of [push, attribution]) service.setPushToken(token);
  Analytics_Events({ eventName: token ? 'AppPush_OptIn' : 'AppPush_OptOut', params: {} });
}

function followNotification(data: NotificationData) {
  try {
    const link = getNotificationLink(data);
    if (link) void followLink(link, { isPushNotification: true });
  } catch (error) {
    logError(error, data);
  }
}
