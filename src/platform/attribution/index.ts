import { collect } from '#/platform/collector';

export interface AttributionEvent {
  /** The service's own name for the event. */
  token?: string;
  environment: 'sandbox' | 'production';
  callbackParameters: Record<string, string>;
  partnerParameters: Record<string, string>;
  revenue?: { amount: number; currency: string };
  transactionId?: string;
}

/** Tells which campaign brought a shopper, and what came of it. */
export const attribution = {
  track: (event: AttributionEvent) => collect('attribution', event),
};
