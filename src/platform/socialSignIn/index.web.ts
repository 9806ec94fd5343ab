import { getRedirectParams, createAuthRequest } from './openId';
import type { SignInWith } from './types';

export type { SocialIdentity, SocialProvider } from './types';

/** Opens the provider’s page in a popup, and waits until it redirects to this site. */
export const signInWith: SignInWith = (provider) => {
  const redirectUri = `${window.location.origin}/`;
  const { url, readRedirect } = createAuthRequest(provider, redirectUri);
  const popup = window.open(url, 'identity', 'popup,width=420,height=640');
  if (!popup) return Promise.reject(new Error('The browser blocked the sign-in popup'));
  return new Promise((resolve) => {
    const timer = setInterval(() => {
      if (!popup.closed && !hasRedirected(popup)) return;
      clearInterval(timer);
      resolve(popup.closed ? undefined : readRedirect(popup.location.href));
      popup.close();
    }, 50);
  });
};

/** Reading the URL throws while the popup shows the provider’s site. */
function hasRedirected(popup: Window): boolean {
  try {
    const params = getRedirectParams(popup.location.href);
    return params.has('code') || params.has('error');
  } catch {
    return false;
  }
}
