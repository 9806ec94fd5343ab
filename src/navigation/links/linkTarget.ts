import { env } from '#/core/config/env';
import { targetToNewUrl } from '#/core/config/webSite';
import { cleanLink, getLandingPageId } from '#/core/links';
import { logError } from '#/core/report';
import type { Destination, ParsedLink } from '#/core/routes';
import { isShopUrl, isSiteUrl } from '#/screens/account/webPage/siteUrl';

import { withoutQuery, type DeepLinkParts } from './parseDeepLink';

/** A delivered rule: matching links open a screen or a page of the website. */
export interface DeepLinkRule {
  /** A regular expression. Without one, every link matches. */
  exp?: string;
  to?: string;
  path?: string;
  guestPath?: string;
}

interface LinkContext {
  country: string;
  language: string;
  authToken?: string;
}

export type LinkTarget =
  | { push: Destination }
  | { navigate: Destination }
  /** A web page, shown in the in-app browser. */
  | { page: string };

/** A link with the parts that screens need. */
export interface DeepLink extends DeepLinkParts {
  /** The original link. */
  link: string;
  address: ParsedLink;
}

/** Order links work without a rule, because stores print them on receipts. */
export function getOrderLinkTarget(
  { urlKey }: DeepLinkParts,
  context: LinkContext,
): LinkTarget | undefined {
  if (/\/order\/scheduleInstallation(?=[/?]|$)/.test(urlKey)) {
    return {
      push: ['MY_ACCOUNT_WEB_VIEW', { url: targetToNewUrl({ relativeUrl: urlKey, ...context }) }],
    };
  }
  const [, referenceNo] = /\/order\/(?:[^?]*\/)?([^/?]+)(?:\?|$)/.exec(urlKey) ?? [];
  return referenceNo
    ? { push: ['MyOrderDetails', { item: { referenceNo }, isStoreOrder: true }] }
    : undefined;
}

/** Rules can match with or without the trailing slash of a link. */
export function findRule(rules: DeepLinkRule[], { subLink }: DeepLinkParts) {
  const paths = [subLink, cleanLink(subLink)].map(removeInsignificantQuery);
  return rules.find(({ exp }) => paths.some((path) => matches(path, exp)));
}

const removeInsignificantQuery = (subLink: string) =>
  significantQueries.some((text) => subLink.includes(text)) ? subLink : withoutQuery(subLink);

const significantQueries = ['trackOrder=', 'vlhub?sku=', 'reels?', 'scheduleInstallation?'];

/** An invalid pattern matches nothing, so the other rules still work. */
function matches(text: string, exp = '') {
  try {
    return new RegExp(exp).test(text);
  } catch (error) {
    logError(error, { exp });
    return false;
  }
}

export function getLinkTarget(rule: DeepLinkRule, link: DeepLink, context: LinkContext) {
  const getTarget = targets[rule.to ?? ''] ?? getDefaultTarget;
  return getTarget(link, rule, context);
}

type GetTarget = (link: DeepLink, rule: DeepLinkRule, context: LinkContext) => LinkTarget;

const targets: Partial<Record<string, GetTarget>> = {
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

  /** "reels?5f1a" opens a single reel. Other query params have a name and a value. */
  'Ideas Screen': ({ urlKey }) => {
    const [, id] = /\?([^=&]+)(?:&|$)/.exec(urlKey) ?? [];
    return { navigate: ['Ideas Screen', id ? { id, fromDeepLink: true } : undefined] };
  },

  MyOrderDetails: ({ urlKey }) => {
    const referenceNo = withoutQuery(urlKey.split('/orders/')[1] ?? '');
    return { push: ['MyOrderDetails', { item: { referenceNo }, isOnlineOrder: true }] };
  },

  MyOrders: (_link, { guestPath = 'track-order' }, context) =>
    context.authToken
      ? { push: ['MyOrders'] }
      : { push: ['MY_ACCOUNT_WEB_VIEW', { url: toSitePage(guestPath, context) }] },

  GENERAL_WEB_VIEW: (_link, { path = '' }, context) => ({ page: toSitePage(path, context) }),

  /**
   * Anyone can send a link with a matching path, so only the retailer’s own site may ask for a
   * password. Its pages may have moved to a path of the app’s website since the link was sent.
   */
  RESET_PASSWORD({ link }) {
    if (isSiteUrl(link)) return { page: link };
    if (isShopUrl(link)) return { page: link.replace(/^https?:\/\/[^/]+\//i, env.BASE_URL) };
    throw new Error('The link to reset a password points to another site');
  },
};

const getDefaultTarget: GetTarget = ({ urlKey, via, address }, { to }) => ({
  navigate: [to, { urlKey, via, completeUrlObj: address }] as unknown as Destination,
});

const toSitePage = (path: string, context: LinkContext) =>
  targetToNewUrl({ relativeUrl: `/${path}?isApp=1`, ...context });
