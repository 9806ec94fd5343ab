import { useState } from 'react';

import type { GroupedProduct, InstallationOptionRecord } from '#/core/records/catalogue';
import { useCountInCart } from '#/screens/catalogue/actions/useCountInCart';

import { useMattressSize } from './buy/madeMattress';
import { priceOfChoice } from './buy/priceOfChoice';
import type { KnownProduct } from './records';

interface Choices {
  productId: string | null;
  pieces?: GroupedProduct[];
  services?: InstallationOptionRecord[];
}

/**
 * What the shopper wants of a product. Another colour or size begins with nothing but the quantity,
 * as far as the shop has so many.
 */
export function useChoices(known: KnownProduct) {
  const { product } = known;
  const { _id, groupedProducts, inventoryStock } = product;
  const countInCart = useCountInCart(_id);
  const inStock = inventoryStock?.qty || Infinity;
  /** The shopper's own quantity counts until the cart changes; else it is that of the cart. */
  const [wanted, setWanted] = useState<{ count: number; countInCart?: number | null }>();
  const [choices, choose] = useState<Choices>({ productId: _id });
  if (choices.productId !== _id) choose({ productId: _id });

  const chosen = {
    productCount:
      wanted && wanted.countInCart === countInCart
        ? Math.min(wanted.count, inStock)
        : countInCart || 1,
    groupProductsListData: choices.pieces ?? groupedProducts ?? [],
    services: choices.services ?? [],
    madeSize: useMattressSize(known),
  };
  return {
    ...chosen,
    price: priceOfChoice({ product, ...chosen }),
    setProductCount: (count: number) => setWanted({ count, countInCart }),
    setGroupProductsListData: (pieces: GroupedProduct[]) =>
      choose((former) => ({ ...former, pieces })),
    chooseServices: (services: InstallationOptionRecord[]) =>
      choose((former) => ({ ...former, services })),
  };
}
