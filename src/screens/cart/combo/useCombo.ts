import { countInCart } from '#/core/cart';
import type { GroupedProduct } from '#/core/records/catalogue';
import { useAppSelector } from '#/core/store';
import { useAnswer } from '#/core/useAnswer';
import { getProductDetailForMobile } from '#/services/catalogue';

export type ComboProduct = GroupedProduct;

/** The goods of a combo, and which of them the cart does not hold yet. */
export function useCombo(id?: string | null) {
  const { language, country } = useAppSelector(({ auth }) => auth);
  const cart = useAppSelector((state) => state.cart.cartData);
  const { data, isLoading, refresh } = useAnswer(
    () => (id ? getProductDetailForMobile({ id, language, country, fields: [] }) : undefined),
    `${id} ${language}`,
    { isPublic: true },
  );
  const products = data?.groupedProducts ?? [];
  const isMissing = ({ _id, qty }: ComboProduct) => (countInCart(cart, _id) ?? 0) < (qty ?? 1);
  return {
    products,
    missing: products.filter(isMissing),
    isLoading,
    hasFailed: !!id && !data && !isLoading,
    retry: refresh,
  };
}
