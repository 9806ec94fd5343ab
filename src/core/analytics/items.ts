/*
 * Builds the event fields of a product in three steps of detail, each spreading the one before:
 * brief, detailed, and detailed with a quantity. Most missing texts become '' and a missing price
 * becomes 0. The detailed fields depend on the country and language in the store at the time of
 * the call, so the same product can give different items later.
 */
import { targetToNewUrl } from '#/core/config/webSite';
import { DEFAULT_BRAND, PERCENTAGE_DIVIDER, ZEROINTERESTLIMIT } from '#/core/constants/limits';
import { prependHttpsIfNotExists } from '#/core/links';
import { store } from '#/core/store';

import type { Product } from './product';

/** The product fields that every event includes. */
export const toBriefItem = (product: Product) => ({
  item_id: product.id ?? '',
  item_name: product.name ?? '',
  item_brand: product.brand || DEFAULT_BRAND,
  item_category: product.categoryLevel1 ?? '',
  item_category2: product.categoryLevel2 ?? '',
  item_category3: product.categoryLevel3 ?? '',
  material: product.material ?? '',
  made_in: product.country_of_manufacture ?? '',
  color: product.color ?? '',
  warranty: product.warranty ?? '',
  price: getAmount(product) || 0,
});

/**
 * Both payment flags are 'no' outside the UAE. For zero interest the price loses its fraction
 * first, so 1000.9 is compared as 1000, and a price equal to the limit doesn’t qualify.
 */
export function toDetailedItem(product: Product) {
  const { country, language } = store.getState().auth;
  const price = getAmount(product) || 0;
  const isInUae = country === 'ae';
  return {
    ...toBriefItem(product),
    item_name_arabic: product.name ?? '',
    colorfamily: product.color ?? '',
    image: getMainImageUrl(product),
    producturl: getProductPageUrl(product),
    discounted_price: price,
    disc_percent: getDiscount(product),
    zerointerest: toYesNo(isInUae && Math.trunc(price) > ZEROINTERESTLIMIT),
    split_payment: toYesNo(isInUae),
    is_in_stock: getStock(product),
    country: country.toUpperCase(),
    language,
  };
}

/** For products that are in the cart or being added to it. */
export const toDetailedItemWithQuantity = (product: Product, quantity: number) => ({
  ...toDetailedItem(product),
  item_prid: product.id ?? '',
  currency: product.selectedPrice?.currency ?? '',
  quantity,
  delivery_day: '',
  dimensions_l: '',
  dimensions_b: '',
  dimensions_h: '',
});

export const getMainImageUrl = ({ media }: Product) =>
  media?.[0]?.value ? prependHttpsIfNotExists(media[0].value) : '';

/**
 * Unlike the image, a missing page gives undefined rather than ''.
 */
export function getProductPageUrl({ url_key }: Product) {
  const { country, language } = store.getState().auth;
  return url_key ? targetToNewUrl({ relativeUrl: `/p/${url_key}`, country, language }) : undefined;
}

const toYesNo = (value: boolean) => (value ? 'yes' : 'no');

/** NaN if the product has no price. */
const getAmount = ({ selectedPrice }: Product) => Number(selectedPrice?.specialPrice ?? NaN);

/**
 * With a regular price of 200 and a selected one of 150, the share is 0.25 before scaling. A
 * missing price gives NaN and a regular price of 0 can’t be divided by; both end as 0. A selected
 * price above the regular one gives a negative discount.
 */
function getDiscount(product: Product) {
  const regular = Number(product.defaultPrice?.specialPrice ?? NaN);
  const discount = ((regular - getAmount(product)) / regular) * PERCENTAGE_DIVIDER;
  return Number.isFinite(discount) ? discount : 0;
}

/**
 * Keeps unknown stock apart from sold out: '' instead of 'no'.
 */
function getStock({ inventoryStock }: Product) {
  const inStock = inventoryStock?.inStock;
  return typeof inStock === 'boolean' ? toYesNo(inStock) : '';
}
