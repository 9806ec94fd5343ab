import { adsGraphql } from '#/core/graphql';
import type { ProductListItem } from '#/core/records/listing';
import { logError } from '#/core/report';

import { AdsPlatformGraphqlClient } from '../clients/ads';
import { toResult } from '../clients/result';

const LOG_IMPRESSIONS = adsGraphql(`
  mutation LOG_IMPRESSIONS($input: ImpressionArrayInput!) {
    logImpressions(input: $input) { success }
  }
`);

/** Reports the sponsored products on a loaded page of a list. */
export async function logAdsImpressions(products: ProductListItem[]) {
  const impressions = products.flatMap(({ sku, ads }) => {
    if (!ads?.campaignId) return [];
    const { campaignId, targetId, sellerId } = ads;
    return { campaignId, targetId, sellerId, sku };
  });
  if (impressions.length === 0) return;
  await toResult(
    () => AdsPlatformGraphqlClient.request(LOG_IMPRESSIONS, { input: { impressions } }),
    logError,
  );
}
