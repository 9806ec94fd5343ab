import { env } from '#/core/config/env';
import { targetToNewUrl } from '#/core/config/webSite';
import { getLandingPageId } from '#/core/links';
import { logError } from '#/core/report';
import type { Destination, ParsedLink } from '#/core/routes';

import { withoutQuery, type DeepLinkParts } from './parseDeepLink';

/** One line of the editors' table: links that fit lead to a screen or to a page of the web site. */
export interface DeepLinkRule {
  /** A regular expression; without one every link fits. */
  exp?: string;
  to?: string;
  path?: string;
  guestPath?: string;
}

export interface Shopper {
  country: string;
  language: string;
  authToken?: string;
}

export type LinkTarget =
  | { push: Destination }
  | { navigate: Destination }
  /** A web page over the app. */
  | { page: string };

/** The parts of a link that the screens are told. */
export interface DeepLink extends DeepLinkParts {
  /** The whole of it. */
  link: string;
  address: ParsedLink;
}

/** Orders need no rule: stores print these links on their receipts. */
export function getOrderLinkTarget(
  { urlKey }: DeepLinkParts,
  shopper: Shopper,
): LinkTarget | undefined {
  if (/\/order\/scheduleInstallation(?=[/?]|$)/.test(urlKey)) {
    return {
      push: ['MY_ACCOUNT_WEB_VIEW', { url: targetToNewUrl({ relativeUrl: urlKey, ...shopper }) }],
    };
  }
  const [, referenceNo] = /\/order\/(?:[^?]*\/)?([^/?]+)(?:\?|$)/.exec(urlKey) ?? [];
  return referenceNo
    ? { push: ['MyOrderDetails', { item: { referenceNo }, isStoreOrder: true }] }
    : undefined;
}

/** The first rule that a link fits. */
export function findRule(rules: DeepLinkRule[], { subLink }: DeepLinkParts) {
  const keepsQuery = queriesThatTell.some((text) => subLink.includes(text));
  const tested = keepsQuery ? subLink : withoutQuery(subLink);
  return rules.find(({ exp }) => fits(tested, exp));
}

const queriesThatTell = ['trackOrder=', 'vlhub?sku=', 'reels?', 'scheduleInstallation?'];

/** A rule with a broken expression fits nothing, and the other rules still work. */
function fits(text: string, exp = '') {
  try {
    return new RegExp(exp).test(text);
  } catch (error) {
    logError(error, { exp });
    return false;
  }
}

export function getLinkTarget(rule: DeepLinkRule, link: DeepLink, shopper: Shopper) {
  const open = targets[rule.to ?? ''] ?? openScreen;
  return open(link, rule, shopper);
}

type Open = (link: DeepLink, rule: DeepLinkRule, shopper: Shopper) => LinkTarget;

const targets: Partial<Record<string, Open>> = {
  PDP: ({ urlKey, via }) => ({ push: ['PDP', { urlKey, via }] }),

  PLP: ({ urlKey, via, address }) => ({
    push: ['PLP', { plpCategoryId: urlKey, via, completeUrlObj: address }],
  }),

  LandingPage: ({ urlKey, via }) => ({
    push: [
      'LandingPage',
      {
        pageId: getLandingPageId(urlKey.split('/landing/')[1] ?? urlKey),
        isLandingPage: true,
        via,
      },
    ],
  }),

  /** "reels?5f1a" names one; what else the query holds has names of its own. */
  'Ideas Screen': ({ urlKey }) => {
    const [, id] = /\?([^=&]+)(?:&|$)/.exec(urlKey) ?? [];
    return { navigate: ['Ideas Screen', id ? { id, fromDeepLink: true } : undefined] };
  },

  MyOrderDetails: ({ urlKey }) => {
    const referenceNo = withoutQuery(urlKey.split('/orders/')[1] ?? '');
    return { push: ['MyOrderDetails', { item: { referenceNo }, isOnlineOrder: true }] };
  },

  MyOrders: (_link, { guestPath = 'track-order' }, shopper) =>
    shopper.authToken
      ? { push: ['MyOrders'] }
      : { push: ['MY_ACCOUNT_WEB_VIEW', { url: pageOfSite(guestPath, shopper) }] },

  GENERAL_WEB_VIEW: (_link, { path = '' }, shopper) => ({ page: pageOfSite(path, shopper) }),

  /** Anybody can send a link with the right path: passwords are typed on the retailer's site alone. */
  RESET_PASSWORD({ link }) {
    if (new URL(link).href.startsWith(env.BASE_URL)) return { page: link };
    throw new Error('A link to reset a password leads to another site');
  },
};

const openScreen: Open = ({ urlKey, via, address }, { to }) => ({
  navigate: [to, { urlKey, via, completeUrlObj: address }] as unknown as Destination,
});

const pageOfSite = (path: string, shopper: Shopper) =>
  targetToNewUrl({ relativeUrl: `/${path}?isApp=1`, ...shopper });
