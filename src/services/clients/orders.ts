import { env, getRemoteSetting } from '#/core/config/env';

import { commonHeaders, customerBearer } from './headers';
import { createRestClient } from './rest';

const appBearer = () => `Bearer ${getRemoteSetting('omsAccessToken', 'OMS_ACCESS_TOKEN')}`;

/** For requests on behalf of the signed-in customer. */
export const OmsUserRestClient = createRestClient({
  baseUrl: env.OMS_ACCESS_URL,
  headers: () => ({ Authorization: customerBearer(), ...commonHeaders() }),
});

export const OmsRestClient = createRestClient({
  baseUrl: env.OMS_ACCESS_URL,
  headers: () => ({ Authorization: appBearer(), ...commonHeaders() }),
});

export const OmsMobileRestClient = createRestClient({
  baseUrl: env.OMS_ACCESS_URL,
  headers: () => ({
    Authorization: `Bearer ${getRemoteSetting('omsAccessTokenMobile', 'OMS_ACCESS_TOKEN_MOBILE')}`,
    ...commonHeaders(),
  }),
});

export const OmsDeliveryRestClient = createRestClient({
  baseUrl: env.OMS_DELIVERY_SERVICE,
  headers: () => ({ Authorization: customerBearer(), ...commonHeaders() }),
});

/** A client for the current endpoint of the order service, without the common headers. */
export const createOmsClient = (
  tokenOwner: 'customer' | 'app' | 'none' = 'customer',
  headers: Record<string, string> = {},
) =>
  createRestClient({
    baseUrl: getRemoteSetting('omsAccessUrl', 'OMS_ACCESS_URL'),
    headers: () => ({
      ...headers,
      ...(tokenOwner !== 'none' && {
        Authorization: tokenOwner === 'customer' ? customerBearer() : appBearer(),
      }),
    }),
  });
