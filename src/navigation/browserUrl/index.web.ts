import type { RootStackRoutes } from '#/core/routes';

import type { OpenRoute } from './types';
import { getRoutes } from './url';

export { useBrowserHistory } from './useBrowserHistory';

let hasRestoredScreens = false;

/** The tabs, with the screens above them that were open when the page was loaded. */
export function getAppRoutes(params: RootStackRoutes['App']): OpenRoute[] {
  const [app, ...screensAbove] = hasRestoredScreens ? [] : getRoutes();
  hasRestoredScreens = true;
  return [{ name: 'App', ...app, params }, ...screensAbove];
}
