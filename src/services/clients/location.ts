import { env } from '#/core/config/env';

import { commonHeaders } from './headers';
import { createRestClient } from './rest';

export const LocationRestClient = createRestClient({
  baseUrl: env.LOCATION_SERVICE_API,
  headers: commonHeaders,
});

/** The API of the maps provider. */
export const MapsRestClient = createRestClient({ baseUrl: env.MAPS_API, headers: () => ({}) });
