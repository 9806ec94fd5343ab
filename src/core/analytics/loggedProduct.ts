/*
 * Turns a logged product record into the item and price params of an analytics event.
 * `dataDefinition` selects the converter into the common `Product` format, and the item builders
 * then work on that format alone. A record without a `dataDefinition` is handled as a list item,
 * the one kind that carries a quantity and list context.
 */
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

export function toAnalyticsItem(logged: LoggedProduct): AnalyticsItem {
  switch (logged.dataDefinition) {
    case 'catalog':
      return toItemWithQuantity(fromProductDetail(logged.productData));
    case 'korva':
      return toWishlistItem(fromWishlist(logged.productData));
    case 'brivos':
      return toItemWithQuantity(fromCartItem(logged.productData));
    default: {
      // The rest still holds `dataDefinition`, but `getListParams` returns just its three named
      // params, so it doesn't end up in the item.
      const { productData, quantity, ...listContext } = logged;
      return {
        ...toItemWithQuantity(fromListItem(productData), quantity),
        ...getListParams(listContext),
      };
    }
  }
}

/**
 * The default also applies when a list record passes an undefined quantity, whereas 0 would be
 * kept.
 */
function toItemWithQuantity(product: Product, quantity = 1) {
  const item = toDetailedItemWithQuantity(product, quantity);
  return {
    ...item,
    prid: item.item_id,
    prqt: quantity,
    prqty: quantity,
    url: item.producturl,
  };
}

const toWishlistItem = (product: Product) => ({
  ...toBriefItem(product),
  prid: product.id,
  prqt: 1,
  url: getProductPageUrl(product),
  image: getMainImageUrl(product),
});

/** The unit price. */
export function getPriceParams({ dataDefinition, productData }: LoggedProduct) {
  // A cart line nests its product one level deeper, and that product can be missing. The value
  // then falls back to 0 and the currency stays undefined.
  const product = dataDefinition === 'brivos' ? productData.product : productData;
  const { currency, specialPrice } = product?.selectedPrice ?? {};
  return { currency, value: specialPrice ?? 0 };
}

/** The list that showed a product, and the product’s position in it. */
export function getListParams({ position, ...listContext }: ProductListContext) {
  const { categoryListId, categoryListName } = getPlpIdAndName(listContext);
  return {
    item_list_id: categoryListId,
    item_list_name: categoryListName,
    item_location_id: position?.toString(),
  };
}
