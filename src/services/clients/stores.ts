import { env } from '#/core/config/env';

import { commonHeaders, customerBearer } from './headers';
import { createRestClient } from './rest';

export const DexaRestClient = createRestClient({
  baseUrl: env.SMART_DEXA_SERVICE,
  headers: () => ({ Authorization: customerBearer(), ...commonHeaders() }),
});
