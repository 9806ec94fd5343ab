import { env } from '#/core/config/env';

import { commonHeaders } from './headers';
import { createRestClient } from './rest';

export const SellerRestClient = createRestClient({
  baseUrl: env.SELLER_SERVICE_API,
  headers: () => ({ ...commonHeaders(), Authorization: `Bearer ${env.SELLER_SERVICE_TOKEN}` }),
});
