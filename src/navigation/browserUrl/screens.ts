import type { ParsedLink, RootStackRoutes, RouteName } from '#/core/routes';

import type { OpenRoute } from './types';

/** The query params of a URL: "?productId=20110". */
type Query = Record<string, string | undefined>;

/** Converts between the params of a screen and the query of its URL. */
interface QueryMapping<Params> {
  toQuery: (params: Params) => Query;
  /** Returns undefined if a required param is missing. */
  fromQuery: (query: Query) => Params | undefined;
}

export const hasPath = (name: RouteName) => screenUrls[name] !== undefined;

export function getScreenUrl({ name, params = {} }: OpenRoute) {
  const { path, toQuery } = screenUrls[name] as AnyScreenUrl;
  const entries = Object.entries(toQuery?.(params) ?? {}).filter(([, value]) => value);
  const query = new URLSearchParams(entries as [string, string][]).toString();
  return query ? `${path}?${query}` : path;
}

/** URLs are untrusted: only the params that the screen supports are set. */
export function parseScreenUrl(path: string, query: Query): OpenRoute | undefined {
  const name = (Object.keys(screenUrls) as RouteName[]).find(
    (key) => screenUrls[key]?.path === path,
  );
  if (!name) return undefined;
  const { fromQuery } = screenUrls[name] as AnyScreenUrl;
  const params = fromQuery?.(query);
  return fromQuery && !params ? undefined : { name, params };
}

type AnyScreenUrl = { path: string } & Partial<QueryMapping<object>>;

type ScreenUrl<Params> = undefined extends Params
  ? { path: string } & Partial<QueryMapping<NonNullable<Params>>>
  : { path: string } & QueryMapping<Params>;

/** For params that don’t fit into a URL. These screens only reopen in the same browser tab. */
const sameTabOnly = { toQuery: () => ({}), fromQuery: () => undefined };

/** The URL of each screen. Screens without one don’t reopen after a reload. */
const screenUrls: { [Name in RouteName]: ScreenUrl<RootStackRoutes[Name]> | undefined } = {
  SPLASH_SCREEN: undefined,
  App: undefined,
  ChooseCountry: undefined,
  'Internet Check Screen': undefined,

  LandingPage: {
    path: 'page',
    toQuery: ({ pageId }) => ({ pageId }),
    fromQuery: ({ pageId }) => (pageId ? { pageId, isLandingPage: true } : undefined),
  },
  'Ideas Screen': { path: 'all-ideas' },
  REELS_SCREEN: undefined,
  SearchProduct: { path: 'search' },
  SearchResult: undefined,
  AVAILABLE_LAYOUTS_SCREEN: undefined,
  PLP: {
    path: 'products',
    toQuery: ({ plpCategoryId, query, completeUrlObj }) => ({
      plpCategoryId,
      query,
      ...pickFilters(completeUrlObj?.query),
    }),
    fromQuery: ({ plpCategoryId, query, ...rest }) => ({
      plpCategoryId,
      query,
      completeUrlObj: { query: pickFilters(rest) },
    }),
  },
  PDP: {
    path: 'product',
    toQuery: ({ productId, urlKey, variantId }) =>
      variantId ? { productId: variantId } : { productId, urlKey },
    fromQuery: ({ productId, urlKey }) => (productId || urlKey ? { productId, urlKey } : undefined),
  },
  Wishlist: { path: 'my-wishlist' },
  WishList: { path: 'saved' },

  'My Cart': { path: 'my-cart' },
  BOGO_SCREEN: {
    path: 'offer',
    toQuery: ({ bogoSetId }) => ({ bogoSetId }),
    fromQuery: ({ bogoSetId }) => (bogoSetId ? { bogoSetId } : undefined),
  },
  COMBO_SCREEN: { path: 'combo', ...sameTabOnly },
  Checkout: { path: 'checkout' },
  CreateSummary: undefined,
  Thanks: { path: 'thanks' },
  ClickAndCollect: { path: 'collect' },

  AddressListing: { path: 'addresses' },
  AddressInput: { path: 'address' },

  Profile_Settings: { path: 'profile' },
  SCREEN_NAME_EDIT_PROFILE: { path: 'edit-profile' },
  CHANGE_PASSWORD: { path: 'password' },
  RESET_PASSWORD: { path: 'reset-password' },
  PRIVACY_SECURITY: { path: 'privacy' },
  CardDetails: { path: 'cards' },
  SCREEN_NAME_WALLET_MOBILE_APP: { path: 'wallet' },
  SCREEN_NAME_COUPON_AND_VOUCHERS_MOBILE_APP: { path: 'vouchers' },
  tovra: { path: 'tovra' },
  MY_ACCOUNT_WEB_VIEW: { path: 'information', ...sameTabOnly },

  MyOrders: { path: 'orders' },
  MyOrderDetails: {
    path: 'order',
    toQuery: ({ item, isStoreOrder, isCnc, awsNo }) => ({
      number: item.referenceNo,
      from: isStoreOrder ? 'store' : undefined,
      pickup: isCnc ? awsNo : undefined,
    }),
    fromQuery: ({ number, from, pickup }) =>
      number
        ? {
            item: { referenceNo: number },
            isStoreOrder: from === 'store',
            ...(pickup && { isCnc: true, awsNo: pickup }),
          }
        : undefined,
  },
  SCREEN_NAME_TRACK_ORDER: { path: 'track' },
  'ITEM CANCELLATION': { path: 'cancel', ...sameTabOnly },
  SCREEN_NAME_RETURNS: { path: 'returns' },
  SCREEN_NAME_RETURN_REQUEST: { path: 'return', ...sameTabOnly },
  RETURN_ITEM_DETAILS: { path: 'return-details', ...sameTabOnly },
};

const pickFilters = (query: ParsedLink['query'] = {}): Query =>
  Object.fromEntries(
    Object.entries(query)
      .filter(([name, value]) => value && /^(ft_.+|priceRange|order|dir)$/.test(name))
      .map(([name, value]) => [name, String(value)]),
  );
