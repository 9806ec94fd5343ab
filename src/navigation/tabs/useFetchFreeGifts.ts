import { skipToken, useQuery } from '@tanstack/react-query';

import { useQueryKeys } from '#/core/queryKeys';
import { store, useAppSelector } from '#/core/store';
import { setFreeGiftItems } from '#/core/store/checkout';
import { fetchIntoStore } from '#/services/clients/fetchIntoStore';
import { unwrap } from '#/services/clients/result';
import { getProductsBySku } from '#/services/listing';

/** Fetches the free gifts that the cart qualifies for, so that the cart and its sheet can show them. */
export function useFetchFreeGifts() {
  const skus = useAppSelector(({ cart }) =>
    cart.cartData.cartMeta?.freebieInfo?.productSkus?.map((gift) => gift?.sku).join(),
  );
  useQuery({
    queryKey: useQueryKeys().freeGifts(skus),
    queryFn: skus
      ? () =>
          fetchIntoStore(
            () => unwrap(getProductsBySku(skus.split(','))),
            (gifts) => store.dispatch(setFreeGiftItems(gifts)),
          )
      : skipToken,
  });
}
