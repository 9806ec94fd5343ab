import { getRemoteSetting } from '#/core/config/env';

import { commonHeaders } from './headers';
import { createRestClient } from './rest';

/** The payments gateway, where it is asked by no order. */
export const PaymentRestClient = createRestClient({
  address: getRemoteSetting('vlPaymentService', 'VL_PAYMENT_SERVICE'),
  headers: commonHeaders,
});
