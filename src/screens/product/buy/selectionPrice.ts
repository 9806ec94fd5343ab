import { type Price, createPrice, getPrice, getTotalPrice } from '#/core/format';

import { getServicesCost } from '../installation/services';
import type { ProductPage } from '../page';
import { getSelectedItems } from './setItems';

type Selection = Pick<
  ProductPage,
  | 'product'
  | 'otherProductFields'
  | 'productCount'
  | 'groupProductsListData'
  | 'services'
  | 'customSize'
>;

/** The total of the current selection, including services. */
export function getSelectionPrice(selection: Selection): Price {
  const { product, otherProductFields, productCount, services, customSize } = selection;
  // Made-to-measure products are priced per square metre.
  const amount = customSize?.area ?? productCount;
  const items = getSelectedItems(selection.groupProductsListData).map((item) => ({
    ...item,
    qty: (item.qty ?? 0) * getBoxArea(item),
  }));
  const { now, was, currency } = product.groupedProducts?.length
    ? getTotalPrice(items)
    : getPrice(product, amount * getBoxArea(otherProductFields));
  // Services for a set are attached to its first item.
  const servicesCost = getServicesCost(services, items[0]?.qty ?? amount);
  return createPrice(now + servicesCost, was + servicesCost, currency);
}

/** Tiles are sold in boxes, but priced per square metre. Other products count as 1. */
const getBoxArea = ({ pack_size_meter_square }: { pack_size_meter_square?: unknown }) =>
  Number(pack_size_meter_square) || 1;
