/*
 * Turns listed and opened products into impression, click and view events and passes them to
 * `Analytics_Events`. Each record is first normalized to a `Product`, then mapped to an event
 * item, so list and page records share the same item builders. Impressions also end up in the
 * store when they come with `rowData`.
 */
import { EVENT_NAME_VIEW_PRODUCT_ITEM } from '#/core/constants/events';
import { getTotalPrice } from '#/core/format';
import type { GroupedProduct, ProductDetail } from '#/core/records/catalogue';
import type { ProductListItem } from '#/core/records/listing';
import { store } from '#/core/store';
import { setProductImpressions } from '#/core/store/analytic';

import { Analytics_Events } from './dispatch';
import { toBriefItem, toDetailedItem } from './items';
import { getListParams } from './loggedProduct';
import { fromListItem, fromProductDetail, type Product } from './product';
import type { ProductListContext } from './types';

type ListedProducts = { items: ProductListItem[] } & ProductListContext;

export function logProductImpressions({ items, rowData, plpMetaData }: ListedProducts) {
  // With `||`, an empty string falls through as well: a `categoryId` of '' and a `rowName` of
  // 'Sofas' give the id 'Sofas'.
  const list = {
    item_list_id: plpMetaData?.categoryId || rowData?.rowName || '',
    item_list_name: plpMetaData?.en_title || rowData?.rowName || '',
  };
  const impressions = {
    ...list,
    items: items.map((product) => ({ ...toListedItem(product), ...list })),
  };
  Analytics_Events({ eventName: 'Product_Impressions', params: impressions });
  // Stores the same object that was just sent, list fields included.
  if (rowData) store.dispatch(setProductImpressions(impressions));
}

export function logProductClicks({ items, ...listContext }: ListedProducts) {
  const list = getListParams(listContext);
  Analytics_Events({
    eventName: 'Product_Clicks',
    params: { items: items.map((product) => ({ ...toListedItem(product), ...list })) },
  });
}

const toListedItem = (product: ProductListItem) => toBriefItem(fromListItem(product));

/** Logs a view of the product page. */
export function logProductViewItem({ items }: { items: ProductDetail[] }) {
  const products = items.map(toViewedProduct);
  // The last product supplies the currency, value and image of the whole event: for [A, B], both
  // are items but the value is B’s. An empty list logs nothing.
  const product = products.at(-1);
  if (!product) return;
  Analytics_Events({
    eventName: EVENT_NAME_VIEW_PRODUCT_ITEM,
    params: {
      items: products.map(toViewedItem),
      currency: product.selectedPrice?.currency,
      value: product.selectedPrice?.specialPrice ?? 0,
      image: product.media?.[0]?.value,
    },
  });
}

/**
 * The group price is spread last so that it replaces the product’s own prices.
 */
const toViewedProduct = (item: ProductDetail): Product => ({
  ...fromProductDetail(item),
  ...getGroupPrice(item.groupedProducts),
});

function toViewedItem(product: Product) {
  const item = toDetailedItem(product);
  return {
    ...item,
    language: item.language.toUpperCase(),
    prid: item.item_id,
    prqt: 1,
    url: item.producturl,
  };
}

/** A grouped product costs the total of its parts. */
function getGroupPrice(parts: GroupedProduct[] | null) {
  // The empty object leaves the product’s own prices in place when it is spread.
  if (!parts?.length) return {};
  // `was` becomes the default price so that the item’s discount can be derived: 80 now and 100
  // before is a fifth off.
  const { now, was, currency } = getTotalPrice(parts);
  return {
    selectedPrice: { currency, specialPrice: now },
    defaultPrice: { currency, specialPrice: was },
  };
}
