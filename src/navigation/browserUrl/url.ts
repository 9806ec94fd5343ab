import {
  SCREEN_NAME_CATEGORY,
  SCREEN_NAME_IDEAS,
  SCREEN_NAME_MY_ACCOUNT,
  SCREEN_NAME_MY_CART,
  SCREEN_NAME_WISHLIST,
} from '#/core/constants/screens';
import { store } from '#/core/store';

import { selectTabs } from '../tabs/tabs';
import { readSavedRoutes } from './savedRoutes';
import { getScreenUrl, hasPath, parseScreenUrl } from './screens';
import type { OpenRoute } from './types';

/** The URL of the top screen. */
export function getUrl(openRoutes: OpenRoute[]): string {
  const current = openRoutes.findLast(hasUrl);
  return !current || current.name === 'App'
    ? getTabUrl(current && getOpenTab(current))
    : ROOT + getScreenUrl(current);
}

const hasUrl = ({ name }: OpenRoute) => name === 'App' || hasPath(name);

/** The open screens that can be restored after a reload. */
export const getRestorableRoutes = (openRoutes: OpenRoute[]) =>
  openRoutes.filter(hasUrl).map(toSavedRoute);

/** The routes saved for the current history entry, or else those that the URL describes. */
export const getRoutes = () =>
  readSavedRoutes(window.history.state)?.map(toOpenRoute) ??
  parseRoutes(new URL(window.location.href));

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

/** Tabs are saved by their component, because their names depend on the language. */
function toSavedRoute(route: OpenRoute): OpenRoute {
  if (route.name !== 'App') return { name: route.name, params: route.params };
  const tab = selectTabs(store.getState()).find(({ label }) => label === getOpenTab(route));
  return createAppRoute(tab?.component);
}

function toOpenRoute(route: OpenRoute): OpenRoute {
  if (route.name !== 'App') return route;
  const tab = selectTabs(store.getState()).find(({ component }) => component === getOpenTab(route));
  return createAppRoute(tab?.label);
}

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
