import { env } from '#/core/config/env';

import { commonHeaders, customerBearer } from './headers';
import { restClient } from './rest';

export const WalletRestClient = restClient({
  address: env.WALLET_SERVICE_URL,
  headers: () => ({ Authorization: customerBearer(), ...commonHeaders() }),
});
