import type { PaymentTab } from './types';

export type { PaymentTab } from './types';

/** Only on the website. Phones show payment pages in a web view. */
export const paymentTab = undefined as PaymentTab | undefined;
