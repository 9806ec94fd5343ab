import type { RootStackRoutes } from '#/core/routes';

import type { OpenRoute } from './types';

/** Native apps have no URL. */
export const useBrowserHistory = (_container: object) => {};

/** On the web, this also restores the screens of the URL. */
export const getAppRoutes = (params: RootStackRoutes['App']): OpenRoute[] => [
  { name: 'App', params },
];
