import { setting } from '#/core/config/env';

import { graphqlClient } from './graphql';
import { commonHeaders } from './headers';

export const PlexorGraphqlClient = graphqlClient({
  address: (operationName) =>
    `${setting('plexorEndpoint', 'PLEXOR_SERVICE_GRAPHQL_ENDPOINT')}?operationName=${operationName}`,
  headers: commonHeaders,
});
