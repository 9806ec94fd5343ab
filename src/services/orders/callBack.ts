import { logError } from '#/core/report';

import { createOmsClient } from '../clients/orders';
import { toResult } from '../clients/result';

interface CallbackRequest {
  name: string;
  /** Without the country code. */
  mobile: string;
  /** The label of the selected option. */
  requestType: string;
}

export const onCallBack = (request: CallbackRequest, country: string) =>
  toResult(
    () =>
      createOmsClient('app', { Country: country }).postForStatus('/webapi/v1/callback', request),
    logError,
  );
