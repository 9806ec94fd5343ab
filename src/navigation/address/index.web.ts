import type { LinkingOptions } from '@react-navigation/native';

import {
  SCREEN_NAME_CATEGORY,
  SCREEN_NAME_IDEAS,
  SCREEN_NAME_MY_ACCOUNT,
  SCREEN_NAME_MY_CART,
  SCREEN_NAME_WISHLIST,
} from '#/core/constants/screens';
import type { RootStackRoutes, RouteName } from '#/core/routes';
import { store } from '#/core/store';

import { selectTabs } from '../tabs/tabs';
import type { OpenRoute } from './types';

/** The address shows where the shopper is; back, forward and reload follow it. */
export const linking: LinkingOptions<RootStackRoutes> = {
  prefixes: [],
  getPathFromState: ({ routes, index = routes.length - 1 }) => {
    const open = (routes as OpenRoute[]).slice(0, index + 1);
    const shown = open.findLast(({ name }) => isStart(name) || name === 'App' || addresses[name]);
    if (!shown || isStart(shown.name)) return currentAddress();
    return shown.name === 'App' ? addressOfTab(shown) : addressOfScreen(shown);
  },
  getStateFromPath: (address) => ({ routes: routesAt(address) }),
};

/** The tabs, and above them what was open when the page was loaded. */
export function mainRoutes(params: RootStackRoutes['App']): OpenRoute[] {
  const [app, ...above] = routesAt(firstAddress);
  firstAddress = '/';
  return [{ name: 'App', ...app, params }, ...above];
}

/** These screens leave the address as it is: it tells what to open after the start. */
const isStart = (name: RouteName) => name === 'SPLASH_SCREEN' || name === 'ChooseCountry';
const currentAddress = () => window.location.pathname + window.location.search;
let firstAddress = currentAddress();

function routesAt(address: string): OpenRoute[] {
  const { pathname, searchParams } = new URL(address, window.location.origin);
  const path = pathname.replace(ROOT, '');

  const name = (Object.keys(addresses) as RouteName[]).find((key) => addresses[key] === path);
  if (name) {
    const params = remembered(address) ?? Object.fromEntries(searchParams);
    return [{ name: 'App' }, { name, params }];
  }
  const tab = selectTabs(store.getState()).find(
    ({ component }) => tabAddresses[component] === path,
  );
  return [{ name: 'App', ...(tab && { state: { routes: [{ name: tab.label }] } }) }];
}

function addressOfTab({ state }: OpenRoute) {
  const focused = state?.routes[state.index ?? 0]?.name;
  const tab = selectTabs(store.getState()).find(({ label }) => label === focused);
  const path = tabAddresses[tab?.component ?? ''];
  return path ? ROOT + path : '/';
}

function addressOfScreen({ name, params = {} }: OpenRoute) {
  const told = Object.entries(params).filter(([key, value]) => inAddress.includes(key) && value);
  const query = new URLSearchParams(told as [string, string][]).toString();
  const address = `${ROOT}${addresses[name]}${query && '?'}${query}`;
  remember(address, params);
  return address;
}

/**
 * Keeps all params of a screen for a reload. The address holds only those of `inAddress`, which are
 * enough to open the screen in another tab.
 */
const remember = (address: string, params: object) =>
  sessionStorage.setItem(address, JSON.stringify(params));

function remembered(address: string): object | undefined {
  const params = sessionStorage.getItem(address);
  return params ? JSON.parse(params) : undefined;
}
const inAddress = ['productId', 'urlKey', 'plpCategoryId', 'query', 'pageId', 'isLandingPage'];

/** Other paths belong to the services and the web site. */
const ROOT = '/shop/';

const tabAddresses: Record<string, string | undefined> = {
  [SCREEN_NAME_CATEGORY]: 'categories',
  [SCREEN_NAME_MY_CART]: 'cart',
  [SCREEN_NAME_WISHLIST]: 'wishlist',
  [SCREEN_NAME_IDEAS]: 'ideas',
  [SCREEN_NAME_MY_ACCOUNT]: 'account',
};

/** Screens that are missing here, such as the payment, do not open again after a reload. */
const addresses: Partial<Record<RouteName, string>> = {
  LandingPage: 'page',
  'Ideas Screen': 'all-ideas',
  SearchProduct: 'search',
  PLP: 'products',
  PDP: 'product',
  Wishlist: 'my-wishlist',
  WishList: 'saved',

  'My Cart': 'my-cart',
  BOGO_SCREEN: 'offer',
  COMBO_SCREEN: 'combo',
  Checkout: 'checkout',
  ClickAndCollect: 'collect',

  AddressListing: 'addresses',
  AddressInput: 'address',

  Profile_Settings: 'profile',
  SCREEN_NAME_EDIT_PROFILE: 'edit-profile',
  CHANGE_PASSWORD: 'password',
  RESET_PASSWORD: 'reset-password',
  PRIVACY_SECURITY: 'privacy',
  CardDetails: 'cards',
  SCREEN_NAME_WALLET_MOBILE_APP: 'wallet',
  SCREEN_NAME_COUPON_AND_VOUCHERS_MOBILE_APP: 'vouchers',
  tovra: 'tovra',
  MY_ACCOUNT_WEB_VIEW: 'information',

  MyOrders: 'orders',
  MyOrderDetails: 'order',
  SCREEN_NAME_TRACK_ORDER: 'track',
  'ITEM CANCELLATION': 'cancel',
  SCREEN_NAME_RETURNS: 'returns',
  SCREEN_NAME_RETURN_REQUEST: 'return',
  RETURN_ITEM_DETAILS: 'return-details',
};
