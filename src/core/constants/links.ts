// Values of `via` in screen view events
export const LANDED_VIA_DEEPLINK = 'deeplink';
export const LANDED_VIA_UNIVERSAL_LINK = 'universal_link';
export const LANDED_VIA_PUSH_NOTIFICATION = 'push_notification';
