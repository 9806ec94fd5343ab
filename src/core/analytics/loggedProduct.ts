import { getPlpIdAndName } from '#/core/format';

import { briefItem, detailedItemWithQuantity, pageOf, pictureOf } from './items';
import { fromLine, fromList, fromPage, fromWishlist, type Product } from './product';
import type { AnalyticsItem, LoggedProduct, ShownIn } from './types';

/** A product that goes into the cart or the wishlist. */
export function itemOf(logged: LoggedProduct): AnalyticsItem {
  switch (logged.dataDefinition) {
    case 'catalog':
      return wantedItem(fromPage(logged.productData));
    case 'korva':
      return savedItem(fromWishlist(logged.productData));
    case 'brivos':
      return wantedItem(fromLine(logged.productData));
    default: {
      const { productData, quantity, ...shownIn } = logged;
      return { ...wantedItem(fromList(productData), quantity), ...listOf(shownIn) };
    }
  }
}

function wantedItem(product: Product, quantity = 1) {
  const item = detailedItemWithQuantity(product, quantity);
  return {
    ...item,
    prid: item.item_id,
    prqt: quantity,
    prqty: quantity,
    url: item.producturl,
  };
}

const savedItem = (product: Product) => ({
  ...briefItem(product),
  prid: product.id,
  prqt: 1,
  url: pageOf(product),
  image: pictureOf(product),
});

/** What one piece costs. */
export function priceParams({ dataDefinition, productData }: LoggedProduct) {
  const product = dataDefinition === 'brivos' ? productData.product : productData;
  const { currency, specialPrice } = product?.selectedPrice ?? {};
  return { currency, value: specialPrice ?? 0 };
}

/** The list that showed a product, and the product's place in it. */
export function listOf({ position, ...shownIn }: ShownIn) {
  const { categoryListId, categoryListName } = getPlpIdAndName(shownIn);
  return {
    item_list_id: categoryListId,
    item_list_name: categoryListName,
    item_location_id: position?.toString(),
  };
}
