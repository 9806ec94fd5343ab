import { env } from '#/core/config/env';

import { commonHeaders } from './headers';
import { createRestClient } from './rest';

export const LocationRestClient = createRestClient({
  address: env.LOCATION_SERVICE_API,
  headers: commonHeaders,
});

/** The company that the maps come from. */
export const MapsRestClient = createRestClient({ address: env.MAPS_API, headers: () => ({}) });
