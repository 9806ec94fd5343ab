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
import { saveRoutes, readSavedRoutes } from './savedRoutes';
import { skipFrameHistory } from './skipFrameHistory';
import { getScreenUrl, hasPath, parseScreenUrl } from './screens';
import type { OpenRoute } from './types';

skipFrameHistory();

/** Keeps the URL in sync with the current screen, so that back, forward and reload work. */
export const linking: LinkingOptions<RootStackRoutes> = {
  prefixes: [],
  getPathFromState: ({ routes, index = routes.length - 1 }) => {
    const openRoutes = (routes as OpenRoute[])
      .slice(0, index + 1)
      .filter(({ name }) => isStartScreen(name) || name === 'App' || hasPath(name));
    const current = openRoutes.at(-1);
    if (!current || isStartScreen(current.name)) return getCurrentUrl();

    if (current.name === 'App') return getTabUrl(getOpenTab(current));
    const url = ROOT + getScreenUrl(current);
    // React Navigation also requests URLs of single routes, which must not replace the saved
    // stack.
    if (openRoutes[0]?.name === 'App') saveRoutes(url, openRoutes.map(toSavedRoute));
    return url;
  },
  getStateFromPath: (url) => ({ routes: getRoutes(url) }),
};

/** The tabs, with the screens above them that were open when the page was loaded. */
export function getAppRoutes(params: RootStackRoutes['App']): OpenRoute[] {
  const [app, ...screensAbove] = getRoutes(initialUrl);
  initialUrl = '/';
  return [{ name: 'App', ...app, params }, ...screensAbove];
}

/** These screens don’t change the URL, because it determines what opens after them. */
const isStartScreen = (name: RouteName) => name === 'SPLASH_SCREEN' || name === 'ChooseCountry';
const getCurrentUrl = () => window.location.pathname + window.location.search;
let initialUrl = getCurrentUrl();

/** The routes saved for a URL in this browser tab, or else those that the URL describes. */
const getRoutes = (url: string) =>
  readSavedRoutes(url) ?? parseRoutes(new URL(url, window.location.origin));

function parseRoutes({ pathname, searchParams }: URL): OpenRoute[] {
  const path = pathname.replace(ROOT, '');
  const screen = parseScreenUrl(path, Object.fromEntries(searchParams));
  if (screen) return [{ name: 'App' }, screen];
  const tab = selectTabs(store.getState()).find(({ component }) => tabPaths[component] === path);
  return [createAppRoute(tab?.label)];
}

const createAppRoute = (tab?: string): OpenRoute => ({
  name: 'App',
  ...(tab && { state: { routes: [{ name: tab }] } }),
});

const getOpenTab = ({ state }: OpenRoute) => state?.routes[state.index ?? 0]?.name;

const toSavedRoute = (route: OpenRoute): OpenRoute =>
  route.name === 'App'
    ? createAppRoute(getOpenTab(route))
    : { name: route.name, params: route.params };

function getTabUrl(name?: string) {
  const tab = selectTabs(store.getState()).find(({ label }) => label === name);
  const path = tabPaths[tab?.component ?? ''];
  return path ? ROOT + path : '/';
}

/** Other paths belong to the services and the website. */
const ROOT = '/shop/';

const tabPaths: Record<string, string | undefined> = {
  [SCREEN_NAME_CATEGORY]: 'categories',
  [SCREEN_NAME_MY_CART]: 'cart',
  [SCREEN_NAME_WISHLIST]: 'wishlist',
  [SCREEN_NAME_IDEAS]: 'ideas',
  [SCREEN_NAME_MY_ACCOUNT]: 'account',
};
