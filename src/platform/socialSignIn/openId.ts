import { Platform } from 'react-native';

import { buildSettings } from '#/platform/buildSettings';
import { randomId } from '#/platform/random/randomId';

import type { SocialIdentity, SocialProvider } from './types';

/** The provider knows the app on iPhones by another name than everywhere else. */
const clientId =
  Platform.OS === 'ios'
    ? buildSettings.GOOGLE_IOS_CLIENT_ID
    : buildSettings.ANDROID_GOOGLE_CLIENT_ID;

/** A question to a provider's sign-in page, and the way to read its answer. */
export function askProvider(provider: SocialProvider, returnTo: string) {
  const [state, nonce] = [randomId(), randomId()];
  const query = new URLSearchParams({
    client_id: clientId,
    response_type: 'id_token',
    scope: 'openid email profile',
    redirect_uri: returnTo,
    state,
    nonce,
  });
  return {
    address: `${buildSettings.IDENTITY_URL}${provider}?${query}`,
    read(answer: string): SocialIdentity | undefined {
      const fields = new URLSearchParams(answer.split('#')[1]);
      const token = fields.get('id_token');
      if (!token) return undefined;
      const claims = claimsOf(token);
      // An answer to a question that this app never asked may be somebody else's account.
      if (fields.get('state') !== state || claims.nonce !== nonce) {
        throw new Error('The sign-in page answered another question');
      }
      return { provider, token, firstName: claims.given_name, lastName: claims.family_name };
    },
  };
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
