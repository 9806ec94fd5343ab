import { getRemoteSetting } from '#/core/config/env';
import { VL_ONLINE_GUEST_TOKEN } from '#/core/constants/storageKeys';
import { store } from '#/core/store';

import { createGraphqlClient } from './graphql';
import { commonHeaders } from './headers';
import { toMultipart } from './upload';

/** Identifies customers by their guest cart, not by their access token. */
const catalogueService = {
  getUrl: () => getRemoteSetting('catalogServiceEndpoint', 'CATALOG_SERVICE_GRAPHQL_ENDPOINT'),
  headers() {
    const { guestToken } = store.getState().auth;
    // After sign-in, the guest token is only in storage.
    return guestToken === undefined
      ? VL_ONLINE_GUEST_TOKEN.get().then(toHeaders)
      : toHeaders(guestToken);
  },
};

const toHeaders = (guestToken?: string | null) => ({
  authorization: guestToken ? `Bearer ${guestToken}` : '',
  ...commonHeaders(),
});

export const CatalogGraphqlClient = createGraphqlClient(catalogueService);

/** Uploads each `DeviceFile` in the variables. */
export const CatalogUploadGraphqlClient = createGraphqlClient({
  ...catalogueService,
  encode: toMultipart,
});
