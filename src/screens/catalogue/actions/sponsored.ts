import { PLP_DATA } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PLP } from '#/core/constants/screens';
import type { ProductListItem } from '#/core/records/listing';
import { readConfig, useConfig } from '#/core/settings';
import { logAdsClick, logAdsImpressions, getRecentAdClick } from '#/services/ads';

const switches = { isEnableSponsoredProducts: false };
const setting = [SCREEN_NAME_PLP, PLP_DATA, switches] as const;

/** Whether the shop has sponsored products at present. */
const hasAds = () => readConfig(...setting).isEnableSponsoredProducts;
export const useHasAds = () => useConfig(...setting).isEnableSponsoredProducts;

/** The advert that put a product into a list. */
export const getAd = ({ ads }: ProductListItem) => (hasAds() && ads) || undefined;

/** The advert that led the shopper to a product's page; it goes with what is put into the cart. */
export const getReferringAd = async (sku: string) => (hasAds() ? getRecentAdClick(sku) : {});

/** Tells the ads platform which products a list has shown. Nothing waits for it. */
export function reportSponsoredProducts(products: ProductListItem[]) {
  if (hasAds()) void logAdsImpressions(products);
}

/** Tells the ads platform that a sponsored product was tapped. Nothing waits for it. */
export function reportSponsoredClick(product: ProductListItem, position = 0) {
  if (getAd(product)) void logAdsClick({ product, position });
}
