import { logError } from '#/core/report';
import { HttpFailure } from '#/platform/http';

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
  resultOf(async () => {
    const client = currentOmsClient('app', { Country: country });
    await client.post('/webapi/v1/callback', request).catch(unlessTaken);
  }, logError);

/** The status alone tells how it went; the answer may be anything. */
function unlessTaken(failure: unknown) {
  const status = (failure instanceof HttpFailure && failure.status) || 0;
  if (status < 200 || status > 299) throw failure;
}
