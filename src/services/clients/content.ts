import { setting } from '#/core/config/env';

import { graphqlClient } from './graphql';
import { appHeaders, commonHeaders } from './headers';

export const ContentGraphqlClient = graphqlClient({
  address: () => setting('contentServiceEndpoint', 'CONTENT_SERVICE_GRAPHQL_ENDPOINT'),
  headers: commonHeaders,
});

/** An outside company's: it is not told the security code. */
export const CmsGraphqlClient = graphqlClient({
  address: () => setting('contentfulEndpoint', 'CONTENTFUL_GRAPHQL_ENDPOINT'),
  headers: () => ({
    Authorization: `Bearer ${setting('contentfulCdaToken', 'CONTENTFUL_CDA_ACCESS_TOKEN')}`,
    ...appHeaders(),
  }),
});
