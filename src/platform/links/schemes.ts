import Constants from 'expo-constants';

// The app opens these kinds of addresses alone, whoever wrote them: others could run scripts or
// reach into other apps.

export const isWebPage = (address: string) => /^https?:\/\//i.test(address);

export const isExternalAppLink = (address: string) =>
  /^(tel|telprompt|sms|mailto|geo|maps|market|itms-apps|whatsapp):/i.test(address);

const ownSchemes = [Constants.expoConfig?.scheme ?? []].flat();

export const isAppLink = (address: string) =>
  ownSchemes.some((scheme) => address.startsWith(`${scheme}:`));

/** Where a provider's sign-in page returns to. The identity that it brings is for nobody else. */
export const SIGN_IN_REDIRECT_URI = 'dovuziroroz://sign-in';

/** Whether a link is for a shopper to follow. */
export const isNavigableLink = (link: string) => !link.startsWith(SIGN_IN_REDIRECT_URI);
