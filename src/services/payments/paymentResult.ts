import type { ActionError } from '../clients/result';

/** How a payment has ended, according to its provider or the customer. */
export interface PaymentResult {
  /** Unknown if the customer may have been charged, for example after a lost response. */
  status: 'success' | 'failure' | 'cancelled' | 'unknown';
  message?: string;
  failureCode?: string;
  /** The provider’s ID for the payment. */
  transactionId?: string;
}

/** The result of a charge request that has failed. Unless it was refused, the customer may have been charged. */
export const toFailedCharge = ({ status = 500, message }: ActionError): PaymentResult => ({
  status: status >= 400 && status < 500 ? 'failure' : 'unknown',
  message,
});
