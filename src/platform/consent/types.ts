export type Consent = 'not-determined' | 'restricted' | 'denied' | 'authorized';
