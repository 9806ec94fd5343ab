export type SocialProvider = 'google' | 'apple';

export interface SocialIdentity {
  provider: SocialProvider;
  /** The ID token, to be verified by the customer service. */
  token: string;
  firstName?: string | null;
  lastName?: string | null;
  /** The provider’s full response. Contains credentials, so don’t log it. */
  rawResponse?: object;
}

/**
 * Shows the provider’s page. Once the customer returns, resolves with a function that completes the request. It
 * returns undefined if the customer cancelled.
 */
export type SignInWith = (
  provider: SocialProvider,
) => Promise<() => Promise<SocialIdentity | undefined>>;
