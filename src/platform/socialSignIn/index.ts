import {
  AppleAuthenticationCredentialState,
  AppleAuthenticationScope,
  getCredentialStateAsync,
  signInAsync,
} from 'expo-apple-authentication';
import { openAuthSessionAsync } from 'expo-web-browser';

import { getBrowserPackage } from '#/platform/browser/getBrowserPackage';
import { buildSettings } from '#/platform/buildSettings';
import { crashReports } from '#/platform/crashReports';
import { SIGN_IN_REDIRECT_URI } from '#/platform/links/schemes';
import { withOverlaysHidden } from '#/platform/overlay';

import { createAuthRequest } from './openId';
import type { SignInWith, SocialIdentity } from './types';

export type { SignInWith, SocialIdentity, SocialProvider } from './types';

export const isSocialSignInAvailable = true;

let session: ReturnType<SignInWith> | undefined;

/** A double tap doesn’t open a second session. */
export const signInWith: SignInWith = (provider) => {
  const endSession = () => (session = undefined);
  if (!session) {
    session = openSession(provider).finally(endSession);
    // iOS never responds if the device is locked while its dialog is open.
    setTimeout(endSession, DOUBLE_TAP_MS);
  }
  return session;
};

const DOUBLE_TAP_MS = 2000;

const openSession: SignInWith = async (provider) => {
  if (provider === 'apple') {
    const identity = await signInWithApple();
    return async () => identity;
  }
  // The local backend can’t verify Google’s tokens, so it has its own identity provider.
  if (!buildSettings.BACKEND_URL) {
    const { signInWithGoogle } = await import('./google');
    const identity = await signInWithGoogle();
    return async () => identity;
  }
  const { url, readRedirect } = createAuthRequest(provider, SIGN_IN_REDIRECT_URI);
  const browserPackage = await getBrowserPackage();
  const result = await withOverlaysHidden(() =>
    openAuthSessionAsync(url, SIGN_IN_REDIRECT_URI, browserPackage),
  );
  return async () => (result.type === 'success' ? readRedirect(result.url) : undefined);
};

async function signInWithApple(): Promise<SocialIdentity | undefined> {
  const { FULL_NAME, EMAIL } = AppleAuthenticationScope;
  const signIn = () => signInAsync({ requestedScopes: [FULL_NAME, EMAIL] });
  const credential = await withOverlaysHidden(signIn).catch((error) => {
    // iOS shows the errors of its dialog.
    if (error.code !== 'ERR_REQUEST_CANCELED') crashReports.capture(error);
    return undefined;
  });
  if (!credential?.identityToken) return undefined;
  const state = await getCredentialStateAsync(credential.user);
  if (state !== AppleAuthenticationCredentialState.AUTHORIZED) return undefined;
  return {
    provider: 'apple',
    token: credential.identityToken,
    firstName: credential.fullName?.givenName,
    lastName: credential.fullName?.familyName,
    rawResponse: credential,
  };
}
