import { env, getRemoteSetting } from '#/core/config/env';
import { store } from '#/core/store';

import { commonHeaders } from './headers';
import { createRestClient } from './rest';

/** Store purchases, and enquiries to stores. */
export const KqsRestClient = createRestClient({
  baseUrl: env.KQS_ACCESS_URL,
  headers: () => ({
    Authorization: `Bearer ${getRemoteSetting('kqsAccessToken', 'KQS_ACCESS_TOKEN')}`,
    country: store.getState().auth.country,
    ...commonHeaders(),
  }),
});
