/*
 * Builds the event item and price of a product that is put into the cart or wishlist, whatever
 * kind of record it comes from. `dataDefinition` tells which record it is; the matching helper
 * normalizes it to a `Product` and adds the fields that events expect.
 */
import { getPlpIdAndName } from '#/core/format';
import type { ProductDetail } from '#/core/records/catalogue';
import type { WishlistProduct } from '#/core/records/customer';
import type { ProductListItem } from '#/core/records/listing';

import { attributesOf, briefly, inDetailWithQuantity, pageOf, pictureOf } from './items';
import { fromLine, fromList, fromPage, fromWishlist, type Product } from './product';
import type { AnalyticsItem, LoggedProduct, ShownIn, WishlistEntry } from './types';

/** A product that goes into the cart or the wishlist. */
export function itemOf(logged: LoggedProduct): AnalyticsItem {
  switch (logged.dataDefinition) {
    case 'catalog':
      return getCartFormattedDataFromCatalog(logged.productData);
    case 'korva':
      return getCartFormattedFromKorva(logged.productData);
    case 'brivos':
      return getFormattedDataFromBrivos(logged.productData);
    case 'reel':
      // Gives an item without any fields.
      return {};
    default:
      // Gets the whole logged object, since the list and position sit next to the product.
      return getCartFormattedDataFromPlexor(logged);
  }
}

export function priceOf({ dataDefinition, productData }: LoggedProduct) {
  // A 'brivos' record wraps its product, while the others hold the price themselves. Without a
  // price, the value is 0 and the currency undefined.
  const product = dataDefinition === 'brivos' ? productData.product : productData;
  const { currency, specialPrice } = product?.selectedPrice ?? {};
  return { currency, value: specialPrice ?? 0 };
}

function getCartFormattedDataFromPlexor({
  productData,
  quantity,
  ...shownIn
}: { productData: ProductListItem; quantity?: number } & ShownIn) {
  return { ...wanted(fromList(productData), quantity), ...listOf(shownIn) };
}

const getCartFormattedDataFromCatalog = (product: ProductDetail) => wanted(fromPage(product));

const getFormattedDataFromBrivos = (entry: WishlistEntry) => wanted(fromLine(entry));

/**
 * Starts from the brief fields rather than the detailed ones, with a fixed quantity of 1.
 */
function getCartFormattedFromKorva(saved: WishlistProduct) {
  const product = fromWishlist(saved);
  return {
    ...briefly(product),
    ...attributesOf(product),
    prid: product.id,
    prqt: 1,
    url: pageOf(product),
    image: pictureOf(product),
  };
}

/**
 * The same id and quantity are repeated under several names. The default applies to a missing
 * quantity only; 0 stays 0.
 */
function wanted(product: Product, quantity = 1) {
  const item = inDetailWithQuantity(product, quantity);
  return {
    ...item,
    prid: item.item_id,
    prqt: quantity,
    prqty: quantity,
    url: item.producturl,
    color: item.colorfamily,
  };
}

/** The list that showed a product, and the product's place in it. */
export function listOf({ position, ...shownIn }: ShownIn) {
  // A position of 0 is kept as '0'; only a missing one gives undefined.
  const { categoryListId, categoryListName } = getPlpIdAndName(shownIn);
  return {
    item_list_id: categoryListId,
    item_list_name: categoryListName,
    item_location_id: position?.toString(),
  };
}
