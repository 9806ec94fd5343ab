import { getRemoteSetting } from '#/core/config/env';

import { createGraphqlClient } from './graphql';
import { commonHeaders } from './headers';

export const PlexorGraphqlClient = createGraphqlClient({
  getUrl: (operationName) =>
    `${getRemoteSetting('plexorEndpoint', 'PLEXOR_SERVICE_GRAPHQL_ENDPOINT')}?operationName=${operationName}`,
  headers: commonHeaders,
});
