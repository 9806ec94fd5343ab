import { AppIdentity } from '#/core/config/app';
import { store } from '#/core/store';
import { device } from '#/platform/device';

/** What every service of the retailer is told of the app that asks. */
export const commonHeaders = () =>
  appHeaders(store.getState().auth.remoteConfig?.securityCode ?? '');

/** The security code is for the retailer's own services alone. */
export const appHeaders = (securityCode = '') => ({
  version: device.appVersion,
  platform: 'mobileApp',
  os: device.os,
  osVersion: device.osVersion,
  user_agent: `${AppIdentity.name}/${device.appVersion}/${securityCode}`,
});

/** In which a service is to put what it has against a request. */
export const languageHeader = () => ({ 'Accept-Language': store.getState().auth.language });

/** The token part stays empty while nobody is signed in. */
export const customerBearer = () => `Bearer ${store.getState().auth.authToken ?? ''}`;
