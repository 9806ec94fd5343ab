import { useEffect, useState } from 'react';

import type { IdeaPost } from '#/core/records/catalogue';
import type { ProductListItem } from '#/core/records/listing';
import { productsIn } from '#/screens/catalogue/list/rows';
import { getProductsBySku } from '#/services/listing';

import { skusOf } from '../posts';

/** The products that a post shows, as far as the shop has them. */
export function useReelProducts(item: IdeaPost) {
  const [products, setProducts] = useState<ProductListItem[]>([]);
  const skus = skusOf(item).join();
  useEffect(() => {
    if (!skus) return;
    let isLatest = true;
    void getProductsBySku(skus.split(',')).then(({ data }) => {
      if (isLatest) setProducts(productsIn(data?.blocks));
    });
    return () => {
      isLatest = false;
    };
  }, [skus]);
  return products;
}
