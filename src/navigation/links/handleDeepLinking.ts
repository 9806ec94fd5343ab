import { DEEPLINK_CONFIG } from '#/core/constants/componentKeys';
import { LANDED_VIA_PUSH_NOTIFICATION } from '#/core/constants/links';
import { SCREEN_NAME_SPLASH } from '#/core/constants/screens';
import { parseLink, openUrl } from '#/core/links';
import { navigate, push } from '#/core/routes';
import { readConfig } from '#/core/settings';
import { store } from '#/core/store';

import { trackCampaign } from './campaign';
import {
  type DeepLinkRule,
  findRule,
  type DeepLink,
  type LinkTarget,
  getLinkTarget,
  getOrderLinkTarget,
} from './linkTarget';
import { parseDeepLink } from './parseDeepLink';

const defaultConfig = { regex: [] as DeepLinkRule[] };

/** Opens the target of a link. Links that match no delivered rule are ignored. */
export function handleDeepLinking(link: string, isPushNotification = false) {
  const { regex: rules } = readConfig(SCREEN_NAME_SPLASH, DEEPLINK_CONFIG, defaultConfig);
  const { auth: context } = store.getState();
  const deepLink = toDeepLink(link);
  if (rules.length === 0 || !deepLink.urlKey) return;
  if (isPushNotification) deepLink.via = LANDED_VIA_PUSH_NOTIFICATION;

  const order = getOrderLinkTarget(deepLink, context);
  if (order) return openTarget(order);

  const rule = findRule(rules, deepLink);
  if (!rule) return;
  trackCampaign(deepLink, { target: rule.to, isPushNotification });
  openTarget(getLinkTarget(rule, deepLink, context));
}

function toDeepLink(link: string): DeepLink {
  const { subLink, urlKey, via } = parseDeepLink(link);
  return {
    link,
    subLink: removeTypePrefix(subLink),
    urlKey: removeTypePrefix(urlKey),
    via,
    address: parseLink(link),
  };
}

/**
 * The website adds `/p/` to product paths and `/c/` to category paths. The rules don’t include
 * these.
 */
const removeTypePrefix = (path: string) => path.replace('/p/', '/').replace('/c/', '/');

function openTarget(target: LinkTarget) {
  if ('push' in target) push(...target.push);
  else if ('navigate' in target) navigate(...target.navigate);
  else void openUrl(target.page);
}
