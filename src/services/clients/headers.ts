import { AppIdentity } from '#/core/config/app';
import { store } from '#/core/store';
import { device } from '#/platform/device';

/** For all services of the retailer. */
export const commonHeaders = () =>
  appHeaders(store.getState().auth.remoteConfig?.securityCode ?? '');

/** The security code is only for the retailer’s own services. */
export const appHeaders = (securityCode = '') => ({
  version: device.appVersion,
  platform: 'mobileApp',
  os: device.os,
  osVersion: device.osVersion,
  user_agent: `${AppIdentity.name}/${device.appVersion}/${securityCode}`,
});

/** The language of error messages. */
export const languageHeader = () => ({ 'Accept-Language': store.getState().auth.language });

/** The token is empty for guests. */
export const customerBearer = () => `Bearer ${store.getState().auth.authToken ?? ''}`;
