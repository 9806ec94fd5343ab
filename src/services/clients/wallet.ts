import { env } from '#/core/config/env';
import { store } from '#/core/store';

import { commonHeaders, customerBearer } from './headers';
import { createRestClient } from './rest';

export const WalletRestClient = createRestClient({
  baseUrl: env.WALLET_SERVICE_URL,
  headers: () => ({
    Authorization: customerBearer(),
    // The names of transactions are shown to customers.
    language: store.getState().auth.language,
    ...commonHeaders(),
  }),
});
