import { env, getRemoteSetting } from '#/core/config/env';

import { commonHeaders, customerBearer } from './headers';
import { createRestClient } from './rest';

/** Answers the customer who is signed in. */
export const OmsUserRestClient = createRestClient({
  address: env.OMS_ACCESS_URL,
  headers: () => ({ Authorization: customerBearer(), ...commonHeaders() }),
});

export const OmsRestClient = createRestClient({
  address: env.OMS_ACCESS_URL,
  headers: () => ({
    Authorization: `Bearer ${getRemoteSetting('omsAccessToken', 'OMS_ACCESS_TOKEN')}`,
    ...commonHeaders(),
  }),
});

export const OmsMobileRestClient = createRestClient({
  address: env.OMS_ACCESS_URL,
  headers: () => ({
    Authorization: `Bearer ${getRemoteSetting('omsAccessTokenMobile', 'OMS_ACCESS_TOKEN_MOBILE')}`,
    ...commonHeaders(),
  }),
});

export const OmsDeliveryRestClient = createRestClient({
  address: env.OMS_DELIVERY_SERVICE,
  headers: () => ({ Authorization: customerBearer(), ...commonHeaders() }),
});

/**
 * The order service at the address that the remote configuration has at this moment, told nothing
 * but who asks, the customer or the app itself, and what else is given.
 */
export const createOmsClient = (
  asker: 'customer' | 'app' = 'customer',
  headers: Record<string, string> = {},
) =>
  createRestClient({
    address: getRemoteSetting('omsAccessUrl', 'OMS_ACCESS_URL'),
    headers: () => ({
      ...headers,
      Authorization:
        asker === 'customer'
          ? customerBearer()
          : `Bearer ${getRemoteSetting('omsAccessToken', 'OMS_ACCESS_TOKEN')}`,
    }),
  });
