import { sha256 } from '@noble/hashes/sha2.js';
import { Platform } from 'react-native';

import { buildSettings } from '#/platform/buildSettings';
import { http } from '#/platform/http';
import { randomId } from '#/platform/random/randomId';

import type { SocialIdentity, SocialProvider } from './types';

/** Google requires a separate client ID for iOS. */
const clientId =
  Platform.OS === 'ios'
    ? buildSettings.GOOGLE_IOS_CLIENT_ID
    : buildSettings.ANDROID_GOOGLE_CLIENT_ID;

/**
 * An OpenID Connect request with PKCE: other apps may intercept the redirect, but can’t use its code without
 * the code verifier.
 */
export function createAuthRequest(provider: SocialProvider, redirectUri: string) {
  const [state, nonce, codeVerifier] = [randomId(), randomId(), randomId() + randomId()];
  const query = new URLSearchParams({
    client_id: clientId,
    response_type: 'code',
    scope: 'openid email profile',
    redirect_uri: redirectUri,
    state,
    nonce,
    code_challenge: base64Url(sha256(new TextEncoder().encode(codeVerifier))),
    code_challenge_method: 'S256',
  });
  return {
    url: `${buildSettings.IDENTITY_URL}${provider}?${query}`,
    state,

    /** Returns undefined if the customer cancelled. */
    async readRedirect(redirectUrl: string): Promise<SocialIdentity | undefined> {
      const params = getRedirectParams(redirectUrl);
      const code = params.get('code');
      if (!code) return undefined;
      // A forged redirect could sign the customer in to another account.
      const createError = () => new Error('The redirect does not belong to this sign-in request');
      if (params.get('state') !== state) throw createError();
      const token = await exchange(provider, code, { codeVerifier, redirectUri });
      const claims = decodeClaims(token);
      if (claims.nonce !== nonce) throw createError();
      return { provider, token, firstName: claims.given_name, lastName: claims.family_name };
    },
  };
}

export const getRedirectParams = (url: string) =>
  new URLSearchParams(url.split('#')[0]?.split('?')[1]);

async function exchange(
  provider: SocialProvider,
  code: string,
  { codeVerifier, redirectUri }: { codeVerifier: string; redirectUri: string },
) {
  const body = new URLSearchParams({
    grant_type: 'authorization_code',
    client_id: clientId,
    redirect_uri: redirectUri,
    code,
    code_verifier: codeVerifier,
  });
  const path = `${provider}/token`;
  const response = await http<{ id_token: string }>(buildSettings.IDENTITY_URL, path, {
    method: 'POST',
    body,
  });
  return response.id_token;
}

interface Claims {
  nonce?: string;
  given_name?: string;
  family_name?: string;
}

/** The payload is the second to last part of the token, which may be unsigned. */
function decodeClaims(token: string): Claims {
  const parts = token.split('.');
  const text = atob((parts[parts.length - 2] ?? '').replace(/-/g, '+').replace(/_/g, '/'));
  const bytes = Uint8Array.from(text, (character) => character.charCodeAt(0));
  return JSON.parse(new TextDecoder().decode(bytes));
}

const base64Url = (bytes: Uint8Array) =>
  btoa(String.fromCharCode(...bytes))
    .replaceAll('+', '-')
    .replaceAll('/', '_')
    .replaceAll('=', '');
