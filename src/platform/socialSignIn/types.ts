export type SocialProvider = 'google' | 'apple';

/** Who a shopper is, as an outside account tells it. */
export interface SocialIdentity {
  provider: SocialProvider;
  /** The identity token, for the shop's own service to check. */
  token: string;
  firstName?: string | null;
  lastName?: string | null;
  /** All that the provider answered; it holds credentials. */
  rawResponse?: object;
}

/** Gives nothing when the shopper went back. */
export type SignInWith = (provider: SocialProvider) => Promise<SocialIdentity | undefined>;
