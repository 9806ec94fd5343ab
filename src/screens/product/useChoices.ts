import { useState } from 'react';

import { lineInCart } from '#/core/cart';
import type { GroupedProduct } from '#/core/records/catalogue';
import { useAppSelector } from '#/core/store';

import { priceOfChoice } from './buy/priceOfChoice';
import { type Service, servicesAtFirst } from './installation/services';
import { useCarpetSize } from './madeToMeasure/carpet/carpetSize';
import { useMattressSize } from './madeToMeasure/mattress/mattressSize';
import type { KnownProduct } from './records';

interface Choices {
  productId: string | null;
  pieces?: GroupedProduct[];
  services?: { chosen: Service[]; inCart: string };
}

/**
 * What the shopper wants of a product. Another colour or size begins with nothing but the quantity,
 * as far as the shop has so many, and with the measures.
 */
export function useChoices(known: KnownProduct) {
  const { product } = known;
  const { _id, groupedProducts, inventoryStock } = product;
  const line = useAppSelector(({ cart }) => lineInCart(cart.cartData, _id));
  const countInCart = line?.qty;
  const servicesInCart = (line?.options ?? []).map(({ sku }) => sku).join();
  const inStock = inventoryStock?.qty || Infinity;
  /** The shopper's own quantity and services count until the cart changes; else it is as in the cart. */
  const [wanted, setWanted] = useState<{ count: number; countInCart?: number | null }>();
  const [choices, choose] = useState<Choices>({ productId: _id });
  if (choices.productId !== _id) choose({ productId: _id });
  const isCurrent = choices.services?.inCart === servicesInCart;
  const ownServices = isCurrent ? choices.services?.chosen : undefined;
  const services = ownServices ?? servicesAtFirst(product, line);

  const mattress = useMattressSize(known);
  const { madeSize: carpet, ...carpetMeasures } = useCarpetSize(known);
  const chosen = {
    productCount:
      wanted && wanted.countInCart === countInCart
        ? Math.min(wanted.count, inStock)
        : countInCart || 1,
    groupProductsListData: choices.pieces ?? groupedProducts ?? [],
    services,
    options:
      ownServices || services.length > 0 ? services.flatMap(({ sku }) => sku ?? []) : undefined,
    madeSize: mattress ?? carpet,
  };
  return {
    ...chosen,
    ...carpetMeasures,
    price: priceOfChoice({ ...known, ...chosen }),
    setProductCount: (count: number) => setWanted({ count, countInCart }),
    setGroupProductsListData: (pieces: GroupedProduct[]) =>
      choose((former) => ({ ...former, pieces })),
    chooseServices: (services: Service[]) =>
      choose((former) => ({ ...former, services: { chosen: services, inCart: servicesInCart } })),
  };
}
