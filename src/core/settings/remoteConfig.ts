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

/** Values of the keys that the service does not send. */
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

/** Keeps the remote configuration up to date: once the internet is there, and in each country. */
export function useFetchRemoteConfig() {
  const { isInternetReachable } = useInternetReachable();
  const country = useAppSelector((state) => state.auth.country);
  useEffect(() => {
    if (isInternetReachable) void fetchRemoteConfig();
  }, [isInternetReachable, country]);
}

/** An answer is taken over whole or not at all. */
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
    // Brings what the next activation will find.
    await remoteConfig.fetch(0);
    const record = readRecord(remoteConfig.all());
    applyPaymentOrder('ae', record.paymentMethodOrder);
    store.dispatch(setRemoteConfig(record));
  } catch (error) {
    logError(error);
  }
}

/**
 * Puts the payment methods into the order of the store country, or of the country that stands in
 * where it has none. Without either, the order in force stays.
 */
export function applyPaymentOrder(
  standIn?: string,
  { countries: orders }: PaymentOrder = store.getState().auth.remoteConfig.paymentMethodOrder ?? {},
) {
  const { country } = store.getState().auth;
  const order = orders?.[country] ?? orders?.[standIn ?? ''];
  if (order) store.dispatch(setPaymentsOrder(order));
}

function readRecord({
  pdpShareSettings,
  paymentMethodOrder,
  ...texts
}: Record<string, string>): RemoteConfig {
  return {
    ...texts,
    pdpShareSettings: parseJsonWithoutNulls(
      pdpShareSettings ?? '{}',
    ) as RemoteConfig['pdpShareSettings'],
    ...(paymentMethodOrder && { paymentMethodOrder: readOrder(paymentMethodOrder) }),
  };
}

/** An order that is none would leave a country without anything to pay with. */
function readOrder(text: string): PaymentOrder {
  const { countries } = parseJsonWithoutNulls(text) as PaymentOrder;
  const isOrder = (entries: unknown) =>
    Array.isArray(entries) && entries.every(({ method }) => typeof method === 'string');
  if (!countries || !Object.values(countries).every(isOrder)) {
    throw new Error(`No order of payment methods: ${text}`);
  }
  return { countries };
}
