/** "unavailable" where a device has no such question: nothing is then forbidden. */
export type Consent = 'not-determined' | 'restricted' | 'denied' | 'authorized' | 'unavailable';
