import { env } from '#/core/config/env';

import { commonHeaders, customerBearer } from './headers';
import { createRestClient } from './rest';

export const WalletRestClient = createRestClient({
  baseUrl: env.WALLET_SERVICE_URL,
  headers: () => ({ Authorization: customerBearer(), ...commonHeaders() }),
});
