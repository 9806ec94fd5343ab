import { useState } from 'react';

import type { GroupedProduct, ProductDetail } from '#/core/records/catalogue';
import { useAppSelector } from '#/core/store';

import type { ProductSummery } from './records';

interface Choices {
  productId: string | null;
  pieces?: GroupedProduct[];
  summery?: ProductSummery | null;
}

/** What the shopper wants of a product. Another colour or size begins with nothing but the quantity. */
export function useChoices({ _id, groupedProducts }: ProductDetail) {
  const countInCart = useAppSelector(
    ({ cart }) => cart.cartData?.items?.find(({ sku }) => sku === _id)?.qty,
  );
  /** The quantity is that of the cart, until the shopper changes it and again when the cart has changed. */
  const [wanted, setWanted] = useState<{ count: number; countInCart?: number | null }>();
  const [choices, choose] = useState<Choices>({ productId: _id });
  if (choices.productId !== _id) choose({ productId: _id });

  return {
    productCount: wanted && wanted.countInCart === countInCart ? wanted.count : countInCart || 1,
    setProductCount: (count: number) => setWanted({ count, countInCart }),
    groupProductsListData: choices.pieces ?? groupedProducts ?? [],
    setGroupProductsListData: (pieces: GroupedProduct[]) =>
      choose((former) => ({ ...former, pieces })),
    productSummery: choices.summery ?? null,
    setProductSummery: (summery: ProductSummery | null) =>
      choose((former) => ({ ...former, summery })),
  };
}
