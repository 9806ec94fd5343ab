import { getPlpIdAndName } from '#/core/format';

import {
  toBriefItem,
  toDetailedItemWithQuantity,
  getProductPageUrl,
  getMainImageUrl,
} from './items';
import {
  fromCartItem,
  fromListItem,
  fromProductDetail,
  fromWishlist,
  type Product,
} from './product';
import type { AnalyticsItem, LoggedProduct, ProductListContext } from './types';

/** A product that goes into the cart or the wishlist. */
export function toAnalyticsItem(logged: LoggedProduct): AnalyticsItem {
  switch (logged.dataDefinition) {
    case 'catalog':
      return wantedItem(fromProductDetail(logged.productData));
    case 'korva':
      return savedItem(fromWishlist(logged.productData));
    case 'brivos':
      return wantedItem(fromCartItem(logged.productData));
    default: {
      const { productData, quantity, ...shownIn } = logged;
      return { ...wantedItem(fromListItem(productData), quantity), ...getListParams(shownIn) };
    }
  }
}

function wantedItem(product: Product, quantity = 1) {
  const item = toDetailedItemWithQuantity(product, quantity);
  return {
    ...item,
    prid: item.item_id,
    prqt: quantity,
    prqty: quantity,
    url: item.producturl,
  };
}

const savedItem = (product: Product) => ({
  ...toBriefItem(product),
  prid: product.id,
  prqt: 1,
  url: getProductPageUrl(product),
  image: getMainImageUrl(product),
});

/** What one piece costs. */
export function getPriceParams({ dataDefinition, productData }: LoggedProduct) {
  const product = dataDefinition === 'brivos' ? productData.product : productData;
  const { currency, specialPrice } = product?.selectedPrice ?? {};
  return { currency, value: specialPrice ?? 0 };
}

/** The list that showed a product, and the product's place in it. */
export function getListParams({ position, ...shownIn }: ProductListContext) {
  const { categoryListId, categoryListName } = getPlpIdAndName(shownIn);
  return {
    item_list_id: categoryListId,
    item_list_name: categoryListName,
    item_location_id: position?.toString(),
  };
}
