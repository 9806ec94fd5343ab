import { getRemoteSetting } from '#/core/config/env';

import { commonHeaders } from './headers';
import { createRestClient } from './rest';

/** The payments gateway, for requests that don’t belong to an order. */
export const PaymentRestClient = createRestClient({
  baseUrl: getRemoteSetting('vlPaymentService', 'VL_PAYMENT_SERVICE'),
  headers: commonHeaders,
});
