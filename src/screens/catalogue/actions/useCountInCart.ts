import { getQuantityInCart } from '#/core/cart';
import { useAppSelector } from '#/core/store';

export const useCountInCart = (sku: string | null) =>
  useAppSelector(({ cart }) => getQuantityInCart(cart.cartData, sku));
