import { env } from '#/core/config/env';

import { commonHeaders } from './headers';
import { restClient } from './rest';

export const LocationRestClient = restClient({
  address: env.LOCATION_SERVICE_API,
  headers: commonHeaders,
});

/** The company that the maps come from. */
export const MapsRestClient = restClient({ address: env.MAPS_API, headers: () => ({}) });
