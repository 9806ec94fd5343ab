/** "unavailable" if the system doesn’t require permission, so tracking is allowed. */
export type Consent = 'not-determined' | 'restricted' | 'denied' | 'authorized' | 'unavailable';
