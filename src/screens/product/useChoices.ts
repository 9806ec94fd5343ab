import { useState } from 'react';

import type { GroupedProduct, ProductDetail } from '#/core/records/catalogue';
import { useCountInCart } from '#/screens/catalogue/actions/useCountInCart';

import type { ProductSummery } from './records';

interface Choices {
  productId: string | null;
  pieces?: GroupedProduct[];
  summery?: ProductSummery | null;
}

/**
 * What the shopper wants of a product. Another colour or size begins with nothing but the quantity,
 * as far as the shop has so many.
 */
export function useChoices({ _id, groupedProducts, inventoryStock }: ProductDetail) {
  const countInCart = useCountInCart(_id);
  const inStock = inventoryStock?.qty || Infinity;
  /** The shopper's own quantity counts until the cart changes; else it is that of the cart. */
  const [wanted, setWanted] = useState<{ count: number; countInCart?: number | null }>();
  const [choices, choose] = useState<Choices>({ productId: _id });
  if (choices.productId !== _id) choose({ productId: _id });

  return {
    productCount:
      wanted && wanted.countInCart === countInCart
        ? Math.min(wanted.count, inStock)
        : countInCart || 1,
    setProductCount: (count: number) => setWanted({ count, countInCart }),
    groupProductsListData: choices.pieces ?? groupedProducts ?? [],
    setGroupProductsListData: (pieces: GroupedProduct[]) =>
      choose((former) => ({ ...former, pieces })),
    productSummery: choices.summery ?? null,
    setProductSummery: (summery: ProductSummery | null) =>
      choose((former) => ({ ...former, summery })),
  };
}
