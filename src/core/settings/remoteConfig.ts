import { useEffect } from 'react';

import { env } from '#/core/config/env';
import { countryList } from '#/core/constants/countries';
import { useInternetReachable } from '#/core/device';
import { shareLinkQuery } from '#/core/links/share';
import type { PaymentOrder, RemoteConfig } from '#/core/records/remoteConfig';
import { logError } from '#/core/report';
import { store, useAppSelector } from '#/core/store';
import { setRemoteConfig } from '#/core/store/auth';
import { remoteConfigDefaults } from '#/core/store/builtInRemoteConfig';
import { setPaymentsOrder } from '#/core/store/checkout';
import { parseJsonWithoutNulls } from '#/platform/json';
import { remoteConfig } from '#/platform/remoteConfig';

/** Used for keys that the remote config doesn’t contain. */
const defaults = {
  ...remoteConfigDefaults,
  countries: countryList.map(({ isoCode }) => isoCode).join(),
  contentServiceEndpoint: env.CONTENT_SERVICE_GRAPHQL_ENDPOINT,
  plexorEndpoint: env.PLEXOR_SERVICE_GRAPHQL_ENDPOINT,
  magentoEndpoint: env.BASE_URL,
  catalogServiceEndpoint: env.CATALOG_SERVICE_GRAPHQL_ENDPOINT,
  contentfulCdaToken: env.CONTENTFUL_CDA_ACCESS_TOKEN,
  securityCode: env.SECURITY_CODE,
  pdpShareSettings: JSON.stringify({ baseUrl: env.SHARE_LINK_URL, queryParams: shareLinkQuery }),
};

/** Refetches the remote config when the device comes online and when the country changes. */
export function useFetchRemoteConfig() {
  const { isInternetReachable } = useInternetReachable();
  const country = useAppSelector((state) => state.auth.country);
  useEffect(() => {
    if (isInternetReachable) void fetchRemoteConfig();
  }, [isInternetReachable, country]);
}

/** Keeps the current config if any value of the new one is invalid. */
export async function fetchRemoteConfig() {
  try {
    remoteConfig.configure({ fetchTimeoutMs: 6000, minimumFetchIntervalMs: 0 });
    remoteConfig.setDefaults(defaults);
    await remoteConfig.fetchAndActivate();
  } catch (error) {
    logError(error);
    applyPaymentOrder();
    return;
  }

  try {
    // For the next activation
    await remoteConfig.fetch(0);
    const config = parseConfig(remoteConfig.all());
    applyPaymentOrder('ae', config.paymentMethodOrder);
    store.dispatch(setRemoteConfig(config));
  } catch (error) {
    logError(error);
  }
}

/**
 * Applies the payment method order of the store’s country, or else of the fallback country. Without
 * either, the current order remains.
 */
export function applyPaymentOrder(
  fallbackCountry?: string,
  { countries: orders }: PaymentOrder = store.getState().auth.remoteConfig.paymentMethodOrder ?? {},
) {
  const { country } = store.getState().auth;
  const order = orders?.[country] ?? orders?.[fallbackCountry ?? ''];
  if (order) store.dispatch(setPaymentsOrder(order));
}

function parseConfig({
  pdpShareSettings,
  paymentMethodOrder,
  ...texts
}: Record<string, string>): RemoteConfig {
  return {
    ...texts,
    pdpShareSettings: parseJsonWithoutNulls(
      pdpShareSettings ?? '{}',
    ) as RemoteConfig['pdpShareSettings'],
    ...(paymentMethodOrder && { paymentMethodOrder: parsePaymentOrder(paymentMethodOrder) }),
  };
}

/** Throws if the order is invalid, because that would leave a country without payment methods. */
function parsePaymentOrder(text: string): PaymentOrder {
  const { countries } = parseJsonWithoutNulls(text) as PaymentOrder;
  const isOrder = (entries: unknown) =>
    Array.isArray(entries) && entries.every(({ method }) => typeof method === 'string');
  if (!countries || !Object.values(countries).every(isOrder)) {
    throw new Error(`Invalid payment method order: ${text}`);
  }
  return { countries };
}
