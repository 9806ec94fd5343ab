import Constants from 'expo-constants';

// An allowlist of URL schemes: others could run scripts or launch arbitrary apps.

export const isWebPage = (url: string) => /^https?:\/\//i.test(url);

export const isExternalAppLink = (url: string) =>
  /^(tel|telprompt|sms|mailto|geo|maps|market|itms-appss?|whatsapp):/i.test(url);

const appSchemes = [Constants.expoConfig?.scheme ?? []].flat();

export const isAppLink = (url: string) => appSchemes.some((scheme) => url.startsWith(`${scheme}:`));

/** Turns a URL of the app’s own website into a deep link. */
export const toAppLink = (url: string) =>
  url.replace(/^https?:\/\/[^/]+/i, `${appSchemes[0]}://app`);

/** The redirect after signing in with a provider. Contains credentials, so it’s never treated as a link. */
export const SIGN_IN_REDIRECT_URI = 'dovuziroroz://sign-in';

export const isNavigableLink = (link: string) => !link.startsWith(SIGN_IN_REDIRECT_URI);
