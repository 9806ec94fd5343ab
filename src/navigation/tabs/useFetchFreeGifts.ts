import { useEffect } from 'react';

import { store, useAppSelector } from '#/core/store';
import { setFreeGiftItems } from '#/core/store/checkout';
import { getProductsBySku } from '#/services/listing';

/** Fetches the gifts that the cart has earned: the cart and its sheet show them at once. */
export function useFetchFreeGifts() {
  const skus = useAppSelector(({ cart }) =>
    cart.cartData.cartMeta?.freebieInfo?.productSkus?.map((gift) => gift?.sku).join(),
  );
  useEffect(() => {
    if (!skus) return;
    let isLatest = true;
    void getProductsBySku(skus.split(',')).then(({ data }) => {
      if (data && isLatest) store.dispatch(setFreeGiftItems(data));
    });
    return () => void (isLatest = false);
  }, [skus]);
}
