import { getRedirectParams, createAuthRequest } from './openId';
import type { SignInWith } from './types';

export type { SocialIdentity, SocialProvider } from './types';

/** Opens the provider's page in a small window, and waits until it comes back to this site. */
export const signInWith: SignInWith = (provider) => {
  const home = `${window.location.origin}/`;
  const { address, read } = createAuthRequest(provider, home);
  const popup = window.open(address, 'identity', 'popup,width=420,height=640');
  if (!popup) return Promise.reject(new Error('The browser keeps the sign-in page from opening'));
  return new Promise((resolve) => {
    const timer = setInterval(() => {
      if (!popup.closed && !hasAnswered(popup)) return;
      clearInterval(timer);
      resolve(popup.closed ? undefined : read(popup.location.href));
      popup.close();
    }, 50);
  });
};

/** Another site's address cannot be read; that it cannot says that the shopper is still there. */
function hasAnswered(popup: Window): boolean {
  try {
    const answer = getRedirectParams(popup.location.href);
    return answer.has('code') || answer.has('error');
  } catch {
    return false;
  }
}
