import { useState } from 'react';

import { findCartItem } from '#/core/cart';
import type { GroupedProduct } from '#/core/records/catalogue';
import { useAppSelector } from '#/core/store';

import { getSelectionPrice } from './buy/selectionPrice';
import { type Service, getInitialServices } from './installation/services';
import { useCarpetSize } from './madeToMeasure/carpet/carpetSize';
import { useMattressSize } from './madeToMeasure/mattress/mattressSize';
import type { ProductWithFields } from './records';

interface Choices {
  productId: string | null;
  pieces?: GroupedProduct[];
}

/**
 * What the shopper wants of a product. Another colour or size begins with nothing but the quantity,
 * as far as the shop has so many, and with the measures.
 */
export function useProductSelection(productData: ProductWithFields) {
  const { product } = productData;
  const { _id, groupedProducts, inventoryStock } = product;
  const line = useAppSelector(({ cart }) => findCartItem(cart.cartData, _id));
  const [choices, choose] = useState<Choices>({ productId: _id });
  if (choices.productId !== _id) choose({ productId: _id });

  const nameOfCount = (count?: number | null) => (count ? `${_id} ${count}` : '');
  const [ownCount, wantCount] = useWish<number>(nameOfCount(line?.qty));
  const inStock = inventoryStock?.qty || Infinity;
  const productCount = ownCount ? Math.min(ownCount, inStock) : line?.qty || 1;

  const nameOfServices = (all?: Service[] | null) =>
    `${_id} ${(all ?? []).map(({ sku }) => sku).sort()}`;
  const [ownServices, wantServices] = useWish<Service[]>(nameOfServices(line?.options));
  const services = ownServices ?? getInitialServices(product, line);

  const mattress = useMattressSize(productData);
  const { madeSize: carpet, ...carpetMeasures } = useCarpetSize(productData);
  const chosen = {
    productCount,
    groupProductsListData: choices.pieces ?? groupedProducts ?? [],
    services,
    options:
      ownServices || services.length > 0 ? services.flatMap(({ sku }) => sku ?? []) : undefined,
    customSize: mattress ?? carpet,
  };
  return {
    ...chosen,
    ...carpetMeasures,
    price: getSelectionPrice({ ...productData, ...chosen }),
    setProductCount: (count: number) => wantCount(count, nameOfCount(productCount)),
    setGroupProductsListData: (pieces: GroupedProduct[]) =>
      choose((former) => ({ ...former, pieces })),
    setServices: (wanted: Service[]) => wantServices(wanted, nameOfServices(services)),
  };
}

/**
 * What the shopper wants in place of what the cart holds, until that changes. What was wanted just
 * before may still be on its way into the cart: it does not count as a change.
 */
function useWish<Value>(inCart: string) {
  const [wish, setWish] = useState<{ value: Value; before: string[] }>();
  const isOpen = wish?.before.includes(inCart);
  if (wish && !isOpen) setWish(undefined);
  const want = (value: Value, former: string) =>
    setWish({ value, before: [...(wish?.before ?? [inCart]), former] });
  return [isOpen ? wish?.value : undefined, want] as const;
}
