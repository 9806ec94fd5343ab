import type { LinkingOptions } from '@react-navigation/native';

import type { RootStackRoutes } from '#/core/routes';

import type { OpenRoute } from './types';

/** Phones show no address. */
export const linking: LinkingOptions<RootStackRoutes> | undefined = undefined;

/** Phones have no address that could name further screens. */
export const appRoutes = (params: RootStackRoutes['App']): OpenRoute[] => [{ name: 'App', params }];
