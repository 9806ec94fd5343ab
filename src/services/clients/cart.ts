import { getRemoteSetting } from '#/core/config/env';
import { store } from '#/core/store';

import { createGraphqlClient } from './graphql';
import { commonHeaders, customerBearer } from './headers';

export const KorvaGraphqlClient = createGraphqlClient({
  getUrl: () => getRemoteSetting('korvaEndpoint', 'KORVA_GRAPHQL_ENDPOINT'),
  headers() {
    const { authToken, language, country } = store.getState().auth;
    return {
      Authorization: authToken ? customerBearer() : '',
      language,
      country,
      ...commonHeaders(),
    };
  },
});
