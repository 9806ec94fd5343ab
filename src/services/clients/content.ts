import { getRemoteSetting } from '#/core/config/env';

import { createGraphqlClient } from './graphql';
import { appHeaders, commonHeaders } from './headers';

export const ContentGraphqlClient = createGraphqlClient({
  getUrl: () => getRemoteSetting('contentServiceEndpoint', 'CONTENT_SERVICE_GRAPHQL_ENDPOINT'),
  headers: commonHeaders,
});

/** Hosted by another company, so it doesn’t receive the security code. */
export const CmsGraphqlClient = createGraphqlClient({
  getUrl: () => getRemoteSetting('contentfulEndpoint', 'CONTENTFUL_GRAPHQL_ENDPOINT'),
  headers: () => ({
    Authorization: `Bearer ${getRemoteSetting('contentfulCdaToken', 'CONTENTFUL_CDA_ACCESS_TOKEN')}`,
    ...appHeaders(),
  }),
});
