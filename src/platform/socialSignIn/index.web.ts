import { buildSettings } from '#/platform/buildSettings';

import { createAuthRequest, getRedirectParams } from './openId';
import { subscribeToRedirects } from './redirects';
import type { SignInWith } from './types';

export type { SignInWith, SocialIdentity, SocialProvider } from './types';

export const isSocialSignInAvailable = buildSettings.IDENTITY_URL !== '';

/**
 * Opens the provider’s page in a popup, which passes on the URL that it’s redirected to. Doesn’t resolve if the
 * popup is closed: with `Cross-Origin-Opener-Policy`, browsers report popups of other sites as closed anyway.
 */
export const signInWith: SignInWith = (provider) => {
  const redirectUri = `${window.location.origin}/`;
  const { url, state, readRedirect } = createAuthRequest(provider, redirectUri);
  return new Promise((resolve, reject) => {
    const unsubscribe = subscribeToRedirects((redirectUrl) => {
      if (getRedirectParams(redirectUrl).get('state') !== state) return;
      unsubscribe();
      resolve(() => readRedirect(redirectUrl));
    });
    if (window.open(url, 'identity', 'popup,width=420,height=640')) return;
    unsubscribe();
    reject(new Error('The browser blocked the sign-in popup'));
  });
};
