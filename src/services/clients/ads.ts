import { setting } from '#/core/config/env';

import { graphqlClient } from './graphql';
import { commonHeaders } from './headers';

export const AdsPlatformGraphqlClient = graphqlClient({
  address: (operationName) =>
    `${setting('adsPlatformEndpoint', 'ADS_PLATFORM_SERVICE_GRAPHQL_ENDPOINT')}?operationName=${operationName}`,
  headers: commonHeaders,
});
