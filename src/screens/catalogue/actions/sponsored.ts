import { PLP_DATA } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PLP } from '#/core/constants/screens';
import type { ProductListItem } from '#/core/records/listing';
import { readConfig, useConfig } from '#/core/settings';
import { logAdsClick, logAdsImpressions, getRecentAdClick } from '#/services/ads';

const defaultConfig = { isEnableSponsoredProducts: false };
const setting = [SCREEN_NAME_PLP, PLP_DATA, defaultConfig] as const;

const hasAds = () => readConfig(...setting).isEnableSponsoredProducts;
export const useHasAds = () => useConfig(...setting).isEnableSponsoredProducts;

/** The ad that placed the product in a list. */
export const getAd = ({ ads }: ProductListItem) => (hasAds() && ads) || undefined;

/**
 * The latest ad for the product that the customer tapped. It’s attributed when the product is added
 * to the cart.
 */
export const getReferringAd = async (sku: string) => (hasAds() ? getRecentAdClick(sku) : {});

export function reportSponsoredProducts(products: ProductListItem[]) {
  if (hasAds()) void logAdsImpressions(products);
}

export function reportSponsoredClick(product: ProductListItem, position = 0) {
  if (getAd(product)) void logAdsClick({ product, position });
}
