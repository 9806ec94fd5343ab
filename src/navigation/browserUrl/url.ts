import {
  SCREEN_NAME_CATEGORY,
  SCREEN_NAME_IDEAS,
  SCREEN_NAME_MY_ACCOUNT,
  SCREEN_NAME_MY_CART,
  SCREEN_NAME_WISHLIST,
} from '#/core/constants/screens';
import { store } from '#/core/store';

import { selectTabs } from '../tabs/tabs';
import { saveRoutes, readSavedRoutes } from './savedRoutes';
import { getScreenUrl, hasPath, parseScreenUrl } from './screens';
import type { OpenRoute } from './types';

export const getCurrentUrl = () => window.location.pathname + window.location.search;

/** The URL of the top screen. Saves the screens below it, so that a reload restores them. */
export function getUrl(openRoutes: OpenRoute[]): string {
  const routes = openRoutes.filter(({ name }) => name === 'App' || hasPath(name));
  const current = routes.at(-1);
  if (!current || current.name === 'App') return getTabUrl(current && getOpenTab(current));
  const url = ROOT + getScreenUrl(current);
  saveRoutes(url, routes.map(toSavedRoute));
  return url;
}

/** The routes saved for a URL in this browser tab, or else those that the URL describes. */
export const getRoutes = (url: string) =>
  readSavedRoutes(url) ?? parseRoutes(new URL(url, window.location.origin));

/**
 * Counts the screens that the back button passes before it leaves the app. It returns from any other tab to
 * the first one.
 */
export function getDepth(openRoutes: OpenRoute[]): number {
  const app = openRoutes.find(({ name }) => name === 'App');
  const tab = app && getOpenTab(app);
  const isFirstTab = !tab || tab === selectTabs(store.getState())[0]?.label;
  return openRoutes.length + (isFirstTab ? 0 : 1);
}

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
