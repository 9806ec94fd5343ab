import { DEEPLINK_CONFIG } from '#/core/constants/componentKeys';
import { LANDED_VIA_PUSH_NOTIFICATION } from '#/core/constants/links';
import { SCREEN_NAME_SPLASH } from '#/core/constants/screens';
import { addressOf, openPage } from '#/core/links';
import { navigate, push } from '#/core/routes';
import { readSwitches } from '#/core/settings';
import { store } from '#/core/store';

import { trackCampaign } from './campaign';
import {
  type DeepLinkRule,
  findRule,
  type FollowedLink,
  type Opening,
  openingOf,
  openingOfOrder,
} from './destination';
import { readLink } from './readLink';

const switches = { regex: [] as DeepLinkRule[] };

/** Opens what a link leads to; one that fits none of the editors' rules opens nothing. */
export function handleDeepLinking(link: string, isPushNotification = false) {
  const { regex: rules } = readSwitches(SCREEN_NAME_SPLASH, DEEPLINK_CONFIG, switches);
  const { auth: shopper } = store.getState();
  const followed = takeApart(link);
  if (rules.length === 0 || !followed.urlKey) return;
  if (isPushNotification) followed.via = LANDED_VIA_PUSH_NOTIFICATION;

  const order = openingOfOrder(followed, shopper);
  if (order) return show(order);

  const rule = findRule(rules, followed);
  if (!rule) return;
  trackCampaign(followed, { target: rule.to, isPushNotification });
  show(openingOf(rule, followed, shopper));
}

function takeApart(link: string): FollowedLink {
  const { subLink, urlKey, via } = readLink(link);
  return {
    link,
    subLink: withoutKind(subLink),
    urlKey: withoutKind(urlKey),
    via,
    address: addressOf(link),
  };
}

/**
 * The web site writes `/p/` before products and `/c/` before categories. The rules expect neither.
 */
const withoutKind = (path: string) => path.replace('/p/', '/').replace('/c/', '/');

function show(opening: Opening) {
  if ('push' in opening) push(...opening.push);
  else if ('navigate' in opening) navigate(...opening.navigate);
  else void openPage(opening.page);
}
