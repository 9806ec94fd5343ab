import { countInCart } from '#/core/cart';
import { useAppSelector } from '#/core/store';

export const useCountInCart = (sku: string | null) =>
  useAppSelector(({ cart }) => countInCart(cart.cartData, sku));
