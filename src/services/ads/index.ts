import type { ProductListItem } from '#/core/records/listing';

/** Tells which sponsored products a loaded page of a list holds. */
export function logAdsImpressions(_products: ProductListItem[]) {}

/** Tells of a tap on a sponsored product, once in 24 hours. `position` is its place in the list. */
export async function logAdsClick(_tapped: { product: ProductListItem; position?: number }) {}

/** The advert that brought the shopper to a product within 24 hours: it goes with the cart's line. */
export async function recentAdOf(
  _sku: string,
): Promise<{ campaignId?: string; sellerId?: string; targetId?: string }> {
  return {};
}
