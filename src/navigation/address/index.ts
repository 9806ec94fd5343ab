import type { LinkingOptions } from '@react-navigation/native';

import type { RootStackRoutes } from '#/core/routes';

import type { OpenRoute } from './types';

/** Phones show no address. */
export const linking: LinkingOptions<RootStackRoutes> | undefined = undefined;

/** The tabs, and above them what was open when the page was loaded. */
export const mainRoutes = (params: RootStackRoutes['App']): OpenRoute[] => [
  { name: 'App', params },
];
