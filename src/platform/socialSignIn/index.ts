import {
  AppleAuthenticationCredentialState,
  AppleAuthenticationScope,
  getCredentialStateAsync,
  signInAsync,
} from 'expo-apple-authentication';
import { openAuthSessionAsync } from 'expo-web-browser';

import { namedBrowser } from '#/platform/browser/namedBrowser';
import { SIGN_IN_RETURN } from '#/platform/links/kinds';
import { withoutOverlays } from '#/platform/overlay';

import { askProvider } from './openId';
import type { SignInWith, SocialIdentity } from './types';

export type { SocialIdentity, SocialProvider } from './types';

export const signInWith: SignInWith = async (provider) => {
  if (provider === 'apple') return signInWithApple();
  const { address, read } = askProvider(provider, SIGN_IN_RETURN);
  const named = await namedBrowser();
  const result = await withoutOverlays(() => openAuthSessionAsync(address, SIGN_IN_RETURN, named));
  return result.type === 'success' ? read(result.url) : undefined;
};

async function signInWithApple(): Promise<SocialIdentity | undefined> {
  const { FULL_NAME, EMAIL } = AppleAuthenticationScope;
  const ask = () => signInAsync({ requestedScopes: [FULL_NAME, EMAIL] });
  const answer = await withoutOverlays(ask).catch((error) => {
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
    answer,
  };
}
