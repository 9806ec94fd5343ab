import { sha256 } from '@noble/hashes/sha2.js';
import { Platform } from 'react-native';

import { buildSettings } from '#/platform/buildSettings';
import { http } from '#/platform/http';
import { randomId } from '#/platform/random/randomId';

import type { SocialIdentity, SocialProvider } from './types';

/** The provider knows the app on iPhones by another name than everywhere else. */
const clientId =
  Platform.OS === 'ios'
    ? buildSettings.GOOGLE_IOS_CLIENT_ID
    : buildSettings.ANDROID_GOOGLE_CLIENT_ID;

/**
 * A question to a provider's sign-in page, and the way to read its answer. Other apps may catch the
 * answer on its way back: it holds a code that is worth nothing without the proof, which stays here.
 */
export function createAuthRequest(provider: SocialProvider, redirectUri: string) {
  const [state, nonce, proof] = [randomId(), randomId(), randomId() + randomId()];
  const query = new URLSearchParams({
    client_id: clientId,
    response_type: 'code',
    scope: 'openid email profile',
    redirect_uri: redirectUri,
    state,
    nonce,
    code_challenge: base64Url(sha256(new TextEncoder().encode(proof))),
    code_challenge_method: 'S256',
  });
  return {
    address: `${buildSettings.IDENTITY_URL}${provider}?${query}`,

    /** Gives nothing when the shopper did not want to. */
    async read(answer: string): Promise<SocialIdentity | undefined> {
      const fields = getRedirectParams(answer);
      const code = fields.get('code');
      if (!code) return undefined;
      // An answer to a question that this app never asked may be somebody else's account.
      const refuse = () => new Error('The sign-in page answered another question');
      if (fields.get('state') !== state) throw refuse();
      const token = await exchange(provider, code, { codeVerifier: proof, redirectUri });
      const claims = claimsOf(token);
      if (claims.nonce !== nonce) throw refuse();
      return { provider, token, firstName: claims.given_name, lastName: claims.family_name };
    },
  };
}

export const getRedirectParams = (address: string) =>
  new URLSearchParams(address.split('#')[0]?.split('?')[1]);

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
  const answer = await http<{ id_token: string }>(buildSettings.IDENTITY_URL, path, {
    method: 'POST',
    body,
  });
  return answer.id_token;
}

interface Claims {
  nonce?: string;
  given_name?: string;
  family_name?: string;
}

/** The middle one of three parts, or the first of two. */
function claimsOf(token: string): Claims {
  const parts = token.split('.');
  const text = atob((parts[parts.length - 2] ?? '').replace(/-/g, '+').replace(/_/g, '/'));
  const bytes = Uint8Array.from(text, (letter) => letter.charCodeAt(0));
  return JSON.parse(new TextDecoder().decode(bytes));
}

const base64Url = (bytes: Uint8Array) =>
  btoa(String.fromCharCode(...bytes))
    .replaceAll('+', '-')
    .replaceAll('/', '_')
    .replaceAll('=', '');
