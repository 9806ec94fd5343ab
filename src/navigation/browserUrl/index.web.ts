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
import { saveRoutes, savedRoutes } from './savedRoutes';
import { skipFrameHistory } from './skipFrameHistory';
import { getScreenUrl, hasPath, parseScreenUrl } from './screens';
import type { OpenRoute } from './types';

skipFrameHistory();

/** The address shows where the shopper is; back, forward and reload follow it. */
export const linking: LinkingOptions<RootStackRoutes> = {
  prefixes: [],
  getPathFromState: ({ routes, index = routes.length - 1 }) => {
    const open = (routes as OpenRoute[])
      .slice(0, index + 1)
      .filter(({ name }) => isStart(name) || name === 'App' || hasPath(name));
    const shown = open.at(-1);
    if (!shown || isStart(shown.name)) return currentAddress();

    if (shown.name === 'App') return addressOfTab(openTab(shown));
    const address = ROOT + getScreenUrl(shown);
    // The address of a single screen is asked for too: that is not all that is open.
    if (open[0]?.name === 'App') saveRoutes(address, open.map(withOpenTab));
    return address;
  },
  getStateFromPath: (address) => ({ routes: routesAt(address) }),
};

/** The tabs, and above them what was open when the page was loaded. */
export function appRoutes(params: RootStackRoutes['App']): OpenRoute[] {
  const [app, ...above] = routesAt(firstAddress);
  firstAddress = '/';
  return [{ name: 'App', ...app, params }, ...above];
}

/** These screens leave the address as it is: it tells what to open after the start. */
const isStart = (name: RouteName) => name === 'SPLASH_SCREEN' || name === 'ChooseCountry';
const currentAddress = () => window.location.pathname + window.location.search;
let firstAddress = currentAddress();

/** All that was open at an address in this tab of the browser, or what the address itself tells. */
const routesAt = (address: string) =>
  savedRoutes(address) ?? routesToldBy(new URL(address, window.location.origin));

function routesToldBy({ pathname, searchParams }: URL): OpenRoute[] {
  const path = pathname.replace(ROOT, '');
  const screen = parseScreenUrl(path, Object.fromEntries(searchParams));
  if (screen) return [{ name: 'App' }, screen];
  const tab = selectTabs(store.getState()).find(
    ({ component }) => tabAddresses[component] === path,
  );
  return [appWith(tab?.label)];
}

const appWith = (tab?: string): OpenRoute => ({
  name: 'App',
  ...(tab && { state: { routes: [{ name: tab }] } }),
});

const openTab = ({ state }: OpenRoute) => state?.routes[state.index ?? 0]?.name;

const withOpenTab = (route: OpenRoute): OpenRoute =>
  route.name === 'App' ? appWith(openTab(route)) : { name: route.name, params: route.params };

function addressOfTab(name?: string) {
  const tab = selectTabs(store.getState()).find(({ label }) => label === name);
  const path = tabAddresses[tab?.component ?? ''];
  return path ? ROOT + path : '/';
}

/** Other paths belong to the services and the web site. */
const ROOT = '/shop/';

const tabAddresses: Record<string, string | undefined> = {
  [SCREEN_NAME_CATEGORY]: 'categories',
  [SCREEN_NAME_MY_CART]: 'cart',
  [SCREEN_NAME_WISHLIST]: 'wishlist',
  [SCREEN_NAME_IDEAS]: 'ideas',
  [SCREEN_NAME_MY_ACCOUNT]: 'account',
};
