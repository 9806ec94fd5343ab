import { setting } from '#/core/config/env';

import { commonHeaders } from './headers';
import { restClient } from './rest';

/** The payments gateway, where it is asked by no order. */
export const PaymentRestClient = restClient({
  address: setting('vlPaymentService', 'VL_PAYMENT_SERVICE'),
  headers: commonHeaders,
});
