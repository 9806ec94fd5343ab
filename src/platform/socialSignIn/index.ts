import {
  AppleAuthenticationCredentialState,
  AppleAuthenticationScope,
  getCredentialStateAsync,
  signInAsync,
} from 'expo-apple-authentication';
import { openAuthSessionAsync } from 'expo-web-browser';

import { getBrowserPackage } from '#/platform/browser/getBrowserPackage';
import { SIGN_IN_REDIRECT_URI } from '#/platform/links/schemes';
import { withOverlaysHidden } from '#/platform/overlay';

import { createAuthRequest } from './openId';
import type { SignInWith, SocialIdentity } from './types';

export type { SocialIdentity, SocialProvider } from './types';

export const signInWith: SignInWith = async (provider) => {
  if (provider === 'apple') return signInWithApple();
  const { address, read } = createAuthRequest(provider, SIGN_IN_REDIRECT_URI);
  const named = await getBrowserPackage();
  const result = await withOverlaysHidden(() =>
    openAuthSessionAsync(address, SIGN_IN_REDIRECT_URI, named),
  );
  return result.type === 'success' ? read(result.url) : undefined;
};

async function signInWithApple(): Promise<SocialIdentity | undefined> {
  const { FULL_NAME, EMAIL } = AppleAuthenticationScope;
  const ask = () => signInAsync({ requestedScopes: [FULL_NAME, EMAIL] });
  const answer = await withOverlaysHidden(ask).catch((error) => {
    if (error.code === 'ERR_REQUEST_CANCELED') return undefined;
    throw error;
  });
  if (!answer?.identityToken) return undefined;
  const state = await getCredentialStateAsync(answer.user);
  if (state !== AppleAuthenticationCredentialState.AUTHORIZED) return undefined;
  return {
    provider: 'apple',
    token: answer.identityToken,
    firstName: answer.fullName?.givenName,
    lastName: answer.fullName?.familyName,
    rawResponse: answer,
  };
}
