import { useEffect, useState } from 'react';

import { countInCart } from '#/core/cart';
import type { GroupedProduct } from '#/core/records/catalogue';
import { useAppSelector } from '#/core/store';
import { getProductDetailForMobile } from '#/services/catalogue';

export type ComboProduct = GroupedProduct;

/** The goods of a combo, and which of them the cart does not hold yet. */
export function useCombo(id?: string | null) {
  const language = useAppSelector(({ auth }) => auth.language);
  const country = useAppSelector(({ auth }) => auth.country);
  const cart = useAppSelector((state) => state.cart.cartData);
  const [products, setProducts] = useState<ComboProduct[]>([]);
  const [state, setState] = useState<'loading' | 'known' | 'failed'>(id ? 'loading' : 'known');
  const [attempt, setAttempt] = useState(0);

  useEffect(() => {
    if (!id) return;
    let isWanted = true;
    void getProductDetailForMobile({ id, language, country, fields: [] }).then(({ data }) => {
      if (!isWanted) return;
      setProducts(data?.groupedProducts ?? []);
      setState(data ? 'known' : 'failed');
    });
    return () => void (isWanted = false);
  }, [id, language, country, attempt]);

  function retry() {
    setState('loading');
    setAttempt(attempt + 1);
  }
  const isMissing = ({ _id, qty }: ComboProduct) => (countInCart(cart, _id) ?? 0) < (qty ?? 1);
  return { products, missing: products.filter(isMissing), state, retry };
}
