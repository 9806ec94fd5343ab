import { env, getRemoteSetting } from '#/core/config/env';
import { store } from '#/core/store';

import { createGraphqlClient } from './graphql';
import { commonHeaders, customerBearer } from './headers';
import { createRestClient } from './rest';
import { generateVlRCToken } from './encryptedCode';

/** `bearer` is for a customer whose token isn’t in the store yet. */
export const createCustomerClient = (bearer = customerBearer) =>
  createGraphqlClient({
    getUrl: () => getRemoteSetting('brivoGraphqlEndPoint', 'BRIVO_GRAPHQL_ENDPOINT'),
    async headers() {
      const { country, referralCode } = store.getState().auth;
      return {
        Authorization: bearer(),
        country,
        ...commonHeaders(),
        'vlrc-token': (await generateVlRCToken(getRemoteSetting('vlrcKey', 'VLRC_KEY'))) ?? '',
        // The code comes from a link, and may contain characters that headers don’t allow.
        referralCode: encodeURIComponent(referralCode ?? ''),
      };
    },
  });

export const BrivoGraphqlClient = createCustomerClient();

export const BrivoRestClient = createRestClient({
  baseUrl: env.BRIVO_REST_API_ENDPOINT,
  async headers() {
    const { country } = store.getState().auth;
    return {
      Authorization: customerBearer(),
      country,
      ...commonHeaders(),
      'vlrc-token': (await generateVlRCToken(env.VLRC_KEY)) ?? '',
    };
  },
});
