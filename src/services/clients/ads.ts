import { getRemoteSetting } from '#/core/config/env';

import { createGraphqlClient } from './graphql';
import { commonHeaders } from './headers';

export const AdsPlatformGraphqlClient = createGraphqlClient({
  getUrl: (operationName) =>
    `${getRemoteSetting('adsPlatformEndpoint', 'ADS_PLATFORM_SERVICE_GRAPHQL_ENDPOINT')}?operationName=${operationName}`,
  headers: commonHeaders,
});
