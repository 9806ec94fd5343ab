import { useState } from 'react';

import { findCartItem } from '#/core/cart';
import type { GroupedProduct } from '#/core/records/catalogue';
import { useAppSelector } from '#/core/store';

import { getSelectionPrice } from './buy/selectionPrice';
import { type Service, getInitialServices } from './installation/services';
import { isCustomCarpet, useCarpetSize } from './madeToMeasure/carpet/carpetSize';
import { useMattressSize } from './madeToMeasure/mattress/mattressSize';
import type { ProductWithFields } from './records';

interface Selection {
  productId: string | null;
  count?: number;
  services?: Service[];
  /** The quantities of a set’s items, by SKU. */
  setQuantities?: Record<string, number | null>;
}

/**
 * The customer’s selection on the product page; by default, what’s in the cart. Switching to another
 * colour or size resets it, except for the quantity, which is limited to the stock, and the
 * measurements.
 */
export function useProductSelection(productData: ProductWithFields) {
  const { product } = productData;
  const { _id, groupedProducts, inventoryStock } = product;
  const line = useAppSelector(({ cart }) => findCartItem(cart.cartData, _id));
  const [selected, setSelected] = useState<Selection>({ productId: _id });
  if (selected.productId !== _id) setSelected({ productId: _id, count: selected.count });
  const select = (changes: Partial<Selection>) =>
    setSelected((previous) => ({ ...previous, ...changes }));

  const stock = inventoryStock?.qty || Infinity;
  // Each size of a carpet has its own line and services.
  const lineOfSize = isCustomCarpet(productData) ? undefined : line;
  const services = selected.services ?? getInitialServices(product, lineOfSize);
  const mattress = useMattressSize(productData);
  const { customSize: carpet, ...carpetMeasures } = useCarpetSize(productData);
  const selection = {
    productCount: selected.count ? Math.min(selected.count, stock) : line?.qty || 1,
    groupProductsListData: (groupedProducts ?? []).map((item) => ({
      ...item,
      qty: selected.setQuantities?.[item._id ?? ''] ?? item.qty ?? 1,
    })),
    services,
    options:
      selected.services || services.length > 0
        ? services.flatMap(({ sku }) => sku ?? [])
        : undefined,
    customSize: mattress ?? carpet,
  };
  return {
    ...selection,
    ...carpetMeasures,
    price: getSelectionPrice({ ...productData, ...selection }),
    setProductCount: (count: number) => select({ count }),
    setGroupProductsListData: (items: GroupedProduct[]) =>
      select({ setQuantities: Object.fromEntries(items.map(({ _id, qty }) => [_id, qty])) }),
    setServices: (newServices: Service[]) => select({ services: newServices }),
    /** Call this once the selection is in the cart. Keeps what was selected in the meantime. */
    resetSelection: () =>
      setSelected((latest) => (latest === selected ? { productId: _id } : latest)),
  };
}
