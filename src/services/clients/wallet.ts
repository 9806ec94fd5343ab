import { env } from '#/core/config/env';
import { store } from '#/core/store';

import { commonHeaders, customerBearer } from './headers';
import { createRestClient } from './rest';

export const WalletRestClient = createRestClient({
  address: env.WALLET_SERVICE_URL,
  headers: () => ({
    Authorization: customerBearer(),
    // Shoppers read what its transactions are called.
    language: store.getState().auth.language,
    ...commonHeaders(),
  }),
});
