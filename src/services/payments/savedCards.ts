import { logError } from '#/core/report';
import { store } from '#/core/store';

import { PaymentRestClient } from '../clients/payments';
import { toResult } from '../clients/result';

/** Deactivates a saved card permanently. `data` is true if the gateway confirms it. */
export const deactivateCard = (cardToken: string) =>
  toResult(async () => {
    const status = await PaymentRestClient.postForStatus(
      '/gateway/v2/payfort/tokenization-update',
      {
        cardToken,
        token_status: 'INACTIVE',
        merchant_reference: String(Date.now()),
        language: store.getState().auth.language,
      },
    );
    return status === 200;
  }, logError);
