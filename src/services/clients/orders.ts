import { env, setting } from '#/core/config/env';

import { commonHeaders, customerBearer } from './headers';
import { restClient } from './rest';

/** Answers the customer who is signed in. */
export const OmsUserRestClient = restClient({
  address: env.OMS_ACCESS_URL,
  headers: () => ({ Authorization: customerBearer(), ...commonHeaders() }),
});

export const OmsRestClient = restClient({
  address: env.OMS_ACCESS_URL,
  headers: () => ({
    Authorization: `Bearer ${setting('omsAccessToken', 'OMS_ACCESS_TOKEN')}`,
    ...commonHeaders(),
  }),
});

export const OmsMobileRestClient = restClient({
  address: env.OMS_ACCESS_URL,
  headers: () => ({
    Authorization: `Bearer ${setting('omsAccessTokenMobile', 'OMS_ACCESS_TOKEN_MOBILE')}`,
    ...commonHeaders(),
  }),
});

export const OmsDeliveryRestClient = restClient({
  address: env.OMS_DELIVERY_SERVICE,
  headers: () => ({ Authorization: customerBearer(), ...commonHeaders() }),
});

/**
 * The order service at the address that the remote configuration has at this moment, told nothing
 * but who asks, the customer or the app itself, and what else is given.
 */
export const currentOmsClient = (
  asker: 'customer' | 'app' = 'customer',
  headers: Record<string, string> = {},
) =>
  restClient({
    address: setting('omsAccessUrl', 'OMS_ACCESS_URL'),
    headers: () => ({
      ...headers,
      Authorization:
        asker === 'customer'
          ? customerBearer()
          : `Bearer ${setting('omsAccessToken', 'OMS_ACCESS_TOKEN')}`,
    }),
  });
