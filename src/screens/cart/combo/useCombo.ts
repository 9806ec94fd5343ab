import { skipToken, useQuery } from '@tanstack/react-query';

import { getQuantityInCart } from '#/core/cart';
import { useQueryKeys } from '#/core/queryKeys';
import type { GroupedProduct } from '#/core/records/catalogue';
import { useAppSelector } from '#/core/store';
import { getProductDetailForMobile } from '#/services/catalogue';
import { unwrap } from '#/services/clients/result';

export type ComboProduct = GroupedProduct;

/** The products of a combo, and those that are missing from the cart. */
export function useCombo(id?: string | null) {
  const { language, country } = useAppSelector(({ auth }) => auth);
  const cart = useAppSelector((state) => state.cart.cartData);
  const { data, isLoading, isLoadingError, refetch } = useQuery({
    queryKey: useQueryKeys().product({ id, fields: [] }),
    queryFn: id
      ? () => unwrap(getProductDetailForMobile({ id, language, country, fields: [] }, true))
      : skipToken,
  });
  const products = data?.groupedProducts ?? [];
  const isMissing = ({ _id, qty }: ComboProduct) =>
    (getQuantityInCart(cart, _id) ?? 0) < (qty ?? 1);
  return {
    products,
    missing: products.filter(isMissing),
    isLoading,
    hasFailed: isLoadingError,
    retry: refetch,
  };
}
