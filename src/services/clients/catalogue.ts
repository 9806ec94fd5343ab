import { getRemoteSetting } from '#/core/config/env';
import { VL_ONLINE_GUEST_TOKEN } from '#/core/constants/storageKeys';
import { store } from '#/core/store';

import { createGraphqlClient } from './graphql';
import { commonHeaders } from './headers';
import { toMultipart } from './upload';

/** Knows a shopper by the guest's cart, never by the customer's token. */
const catalogueService = {
  address: () => getRemoteSetting('catalogServiceEndpoint', 'CATALOG_SERVICE_GRAPHQL_ENDPOINT'),
  headers() {
    const { guestToken } = store.getState().auth;
    // After sign-in only the device knows the guest's cart.
    return guestToken === undefined
      ? VL_ONLINE_GUEST_TOKEN.get().then(headersFor)
      : headersFor(guestToken);
  },
};

const headersFor = (guestToken?: string | null) => ({
  authorization: guestToken ? `Bearer ${guestToken}` : '',
  ...commonHeaders(),
});

export const CatalogGraphqlClient = createGraphqlClient(catalogueService);

/** Takes a `DeviceFile` wherever the variables want a file. */
export const CatalogUploadGraphqlClient = createGraphqlClient({
  ...catalogueService,
  encode: toMultipart,
});
