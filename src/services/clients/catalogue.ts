import { setting } from '#/core/config/env';
import { VL_ONLINE_GUEST_TOKEN } from '#/core/constants/storageKeys';
import { store } from '#/core/store';

import { graphqlClient } from './graphql';
import { commonHeaders } from './headers';
import { withFiles } from './upload';

/** Knows a shopper by the guest's cart, never by the customer's token. */
const catalogueService = {
  address: () => setting('catalogServiceEndpoint', 'CATALOG_SERVICE_GRAPHQL_ENDPOINT'),
  async headers() {
    // After sign-in only the device knows the guest's cart. Reading it takes time, so the store
    // comes first.
    const { guestToken = await VL_ONLINE_GUEST_TOKEN.get() } = store.getState().auth;
    return { authorization: guestToken ? `Bearer ${guestToken}` : '', ...commonHeaders() };
  },
};

export const CatalogGraphqlClient = graphqlClient(catalogueService);

/** Takes a `DeviceFile` wherever the variables want a file. */
export const CatalogUploadGraphqlClient = graphqlClient({
  ...catalogueService,
  pack: withFiles,
});
