import { setting } from '#/core/config/env';
import { httpStatus } from '#/platform/http';

import { commonHeaders } from './headers';
import { timeoutFor } from './timeout';

/** Fixed for the run. */
const address = setting('vlPaymentService', 'VL_PAYMENT_SERVICE');

/** The payments gateway, where it is asked by no order: it tells all by its status. */
export const PaymentRestClient = {
  post: (path: string, body: object) =>
    httpStatus(address, path, {
      method: 'POST',
      headers: commonHeaders(),
      body,
      timeoutMs: timeoutFor(),
    }),
};
