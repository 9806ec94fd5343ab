import { env } from '#/core/config/env';

import { commonHeaders } from './headers';
import { restClient } from './rest';

export const SellerRestClient = restClient({
  address: env.SELLER_SERVICE_API,
  headers: () => ({ ...commonHeaders(), Authorization: `Bearer ${env.SELLER_SERVICE_TOKEN}` }),
});
