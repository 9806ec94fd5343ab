import type { RootStackRoutes } from '#/core/routes';

import type { OpenRoute } from './types';
import { getCurrentUrl, getRoutes } from './url';

export { useBrowserHistory } from './useBrowserHistory';

let initialUrl = getCurrentUrl();

/** The tabs, with the screens above them that were open when the page was loaded. */
export function getAppRoutes(params: RootStackRoutes['App']): OpenRoute[] {
  const [app, ...screensAbove] = getRoutes(initialUrl);
  initialUrl = '/';
  return [{ name: 'App', ...app, params }, ...screensAbove];
}
