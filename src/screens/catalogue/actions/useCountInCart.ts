import { useAppSelector } from '#/core/store';

/** How many pieces of a product the cart holds; nothing where it has none. */
export const useCountInCart = (sku: string | null) =>
  useAppSelector(({ cart }) => cart.cartData.items?.find((line) => line.sku === sku)?.qty);
