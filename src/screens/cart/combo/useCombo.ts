import { getQuantityInCart } from '#/core/cart';
import type { GroupedProduct } from '#/core/records/catalogue';
import { useAppSelector } from '#/core/store';
import { useQuery } from '#/core/useQuery';
import { getProductDetailForMobile } from '#/services/catalogue';

export type ComboProduct = GroupedProduct;

/** The products of a combo, and those that are missing from the cart. */
export function useCombo(id?: string | null) {
  const { language, country } = useAppSelector(({ auth }) => auth);
  const cart = useAppSelector((state) => state.cart.cartData);
  const { data, isLoading, refresh } = useQuery(
    () => (id ? getProductDetailForMobile({ id, language, country, fields: [] }) : undefined),
    `${id} ${language}`,
    { isPublic: true },
  );
  const products = data?.groupedProducts ?? [];
  const isMissing = ({ _id, qty }: ComboProduct) =>
    (getQuantityInCart(cart, _id) ?? 0) < (qty ?? 1);
  return {
    products,
    missing: products.filter(isMissing),
    isLoading,
    hasFailed: !!id && !data && !isLoading,
    retry: refresh,
  };
}
