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

import { followLink } from './followLink';
import { handleDeepLinking } from './handleDeepLinking';
import { getNotificationLink } from './notificationLink';
import { isShopLink } from './parseDeepLink';
import { onStoredLink } from './storedLink';

/** Follows every link that reaches the app, for as long as the shop is open. */
export function useDeepLinks() {
  useDynamicURL();
  useStoredURL();
  usePushNotification();
}

/** The link that started the app, and those that are opened while it runs. */
function useDynamicURL() {
  useEffect(() => {
    followLaunchLink().catch(logError);
    return links.addListener(followLink);
  }, []);
}

/** The shop may open more than once in a run. */
let isLaunchLinkFollowed = false;

async function followLaunchLink() {
  const link = await links.getInitialLink();
  if (!link || isLaunchLinkFollowed) return;
  isLaunchLinkFollowed = true;

  // A phone tells of it again when the app restarts for another language.
  const followed = await HANDLED_LAUNCH_LINK.get();
  beforeRestart(() => HANDLED_LAUNCH_LINK.set(link));
  await HANDLED_LAUNCH_LINK.remove();
  if (link !== followed) await followLink(link);
}

/** The link that came before there was a shop to show. */
function useStoredURL() {
  useEffect(() => onStoredLink(() => followStoredLink().catch(logError)), []);
}

const switches = { takeDeepLinkFromStoredV3: false };

async function followStoredLink() {
  const stored = await DEEP_LINK_URL_IF_NO_COUNTRY_SELECTED.get();
  if (!stored) return;
  const isLaunchLink = stored === (await links.getInitialLink());
  const { takeDeepLinkFromStoredV3: isWanted } = readConfig(SCREEN_NAME_HOME, PAGE, switches);
  if (!isWanted && !isLaunchLink) return;

  await DEEP_LINK_URL_IF_NO_COUNTRY_SELECTED.remove();
  if (!isLaunchLink && isShopLink(stored)) await followLink(stored);
}

function usePushNotification() {
  useEffect(() => {
    register().catch(logError);
    return notifications.addTapListener(followNotification);
  }, []);
}

async function register() {
  const token = await notifications.register();
  if (token === undefined) return;
  if (token) for (const party of [push, attribution]) party.setPushToken(token);
  Analytics_Events({ eventName: token ? 'AppPush_OptIn' : 'AppPush_OptOut', params: {} });
}

function followNotification(data: NotificationData) {
  try {
    const link = getNotificationLink(data);
    if (link) handleDeepLinking(link, true);
  } catch (error) {
    logError(error, data);
  }
}
