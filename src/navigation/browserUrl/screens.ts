import type { ParsedLink, RootStackRoutes, RouteName } from '#/core/routes';

import type { OpenRoute } from './types';

/** The fields of an address: "?productId=20110". */
type Query = Record<string, string | undefined>;

/** What the address of a screen tells of its params. */
interface Told<Params> {
  toQuery: (params: Params) => Query;
  /** Gives nothing when the address tells too little to open the screen. */
  fromQuery: (query: Query) => Params | undefined;
}

export const hasPath = (name: RouteName) => addresses[name] !== undefined;

export function getScreenUrl({ name, params = {} }: OpenRoute) {
  const { path, toQuery } = addresses[name] as AnyAddress;
  const told = Object.entries(toQuery?.(params) ?? {}).filter(([, value]) => value);
  const query = new URLSearchParams(told as [string, string][]).toString();
  return query ? `${path}?${query}` : path;
}

/** Anybody may write an address: it sets no more than its screen reads from it. */
export function parseScreenUrl(path: string, query: Query): OpenRoute | undefined {
  const name = (Object.keys(addresses) as RouteName[]).find((key) => addresses[key]?.path === path);
  if (!name) return undefined;
  const { fromQuery } = addresses[name] as AnyAddress;
  const params = fromQuery?.(query);
  return fromQuery && !params ? undefined : { name, params };
}

type AnyAddress = { path: string } & Partial<Told<object>>;

type Address<Params> = undefined extends Params
  ? { path: string } & Partial<Told<NonNullable<Params>>>
  : { path: string } & Told<Params>;

/** For params that no address can hold: such a screen opens again in the same tab alone. */
const inThisTab = { toQuery: () => ({}), fromQuery: () => undefined };

/** The addresses of the screens. One without any does not open again after a reload. */
const addresses: { [Name in RouteName]: Address<RootStackRoutes[Name]> | undefined } = {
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
      ...choicesIn(completeUrlObj?.query),
    }),
    fromQuery: ({ plpCategoryId, query, ...rest }) => ({
      plpCategoryId,
      query,
      completeUrlObj: { query: choicesIn(rest) },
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
  COMBO_SCREEN: { path: 'combo', ...inThisTab },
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
  MY_ACCOUNT_WEB_VIEW: { path: 'information', ...inThisTab },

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
  'ITEM CANCELLATION': { path: 'cancel', ...inThisTab },
  SCREEN_NAME_RETURNS: { path: 'returns' },
  SCREEN_NAME_RETURN_REQUEST: { path: 'return', ...inThisTab },
  RETURN_ITEM_DETAILS: { path: 'return-details', ...inThisTab },
};

/** The filters and the order of a list. */
const choicesIn = (query: ParsedLink['query'] = {}): Query =>
  Object.fromEntries(
    Object.entries(query)
      .filter(([name, value]) => value && /^(ft_.+|priceRange|order|dir)$/.test(name))
      .map(([name, value]) => [name, String(value)]),
  );
