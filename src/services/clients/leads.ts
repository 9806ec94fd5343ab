import { env, getRemoteSetting } from '#/core/config/env';
import { store } from '#/core/store';

import { commonHeaders } from './headers';
import { createRestClient } from './rest';

/** Orders made in the stores, and enquiries. */
export const KqsRestClient = createRestClient({
  address: env.KQS_ACCESS_URL,
  headers: () => ({
    Authorization: `Bearer ${getRemoteSetting('kqsAccessToken', 'KQS_ACCESS_TOKEN')}`,
    country: store.getState().auth.country,
    ...commonHeaders(),
  }),
});
