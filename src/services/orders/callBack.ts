import { logError } from '#/core/report';

import { currentOmsClient } from '../clients/orders';
import { resultOf } from '../clients/result';

interface CallbackRequest {
  name: string;
  /** Without a dialling code. */
  mobile: string;
  /** As the shopper read it. */
  requestType: string;
}

/** Asks customer care to call a shopper. */
export const onCallBack = (request: CallbackRequest, country: string) =>
  resultOf(
    () => currentOmsClient('app', { Country: country }).tell('/webapi/v1/callback', request),
    logError,
  );
