import { logError } from '#/core/report';

import { createOmsClient } from '../clients/orders';
import { toResult } from '../clients/result';

interface CallbackRequest {
  name: string;
  /** Without a dialling code. */
  mobile: string;
  /** As the shopper read it. */
  requestType: string;
}

/** Asks customer care to call a shopper. */
export const onCallBack = (request: CallbackRequest, country: string) =>
  toResult(
    () =>
      createOmsClient('app', { Country: country }).postForStatus('/webapi/v1/callback', request),
    logError,
  );
