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

const switches = { regex: [] as DeepLinkRule[] };

/** Opens what a link leads to; one that fits none of the editors' rules opens nothing. */
export function handleDeepLinking(link: string, isPushNotification = false) {
  const { regex: rules } = readConfig(SCREEN_NAME_SPLASH, DEEPLINK_CONFIG, switches);
  const { auth: shopper } = store.getState();
  const followed = takeApart(link);
  if (rules.length === 0 || !followed.urlKey) return;
  if (isPushNotification) followed.via = LANDED_VIA_PUSH_NOTIFICATION;

  const order = getOrderLinkTarget(followed, shopper);
  if (order) return show(order);

  const rule = findRule(rules, followed);
  if (!rule) return;
  trackCampaign(followed, { target: rule.to, isPushNotification });
  show(getLinkTarget(rule, followed, shopper));
}

function takeApart(link: string): DeepLink {
  const { subLink, urlKey, via } = parseDeepLink(link);
  return {
    link,
    subLink: withoutKind(subLink),
    urlKey: withoutKind(urlKey),
    via,
    address: parseLink(link),
  };
}

/**
 * The web site writes `/p/` before products and `/c/` before categories. The rules expect neither.
 */
const withoutKind = (path: string) => path.replace('/p/', '/').replace('/c/', '/');

function show(opening: LinkTarget) {
  if ('push' in opening) push(...opening.push);
  else if ('navigate' in opening) navigate(...opening.navigate);
  else void openUrl(opening.page);
}
