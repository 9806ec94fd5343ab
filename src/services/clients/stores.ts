import { env } from '#/core/config/env';

import { commonHeaders, customerBearer } from './headers';
import { restClient } from './rest';

export const DexaRestClient = restClient({
  address: env.SMART_DEXA_SERVICE,
  headers: () => ({ Authorization: customerBearer(), ...commonHeaders() }),
});
