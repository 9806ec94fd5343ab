import { env, setting } from '#/core/config/env';
import { store } from '#/core/store';

import { commonHeaders } from './headers';
import { restClient } from './rest';

/** Orders made in the stores, and enquiries. */
export const KqsRestClient = restClient({
  address: env.KQS_ACCESS_URL,
  headers: () => ({
    Authorization: `Bearer ${setting('kqsAccessToken', 'KQS_ACCESS_TOKEN')}`,
    country: store.getState().auth.country,
    ...commonHeaders(),
  }),
});
