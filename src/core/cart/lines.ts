/*
 * Finds cart lines by SKU, giving undefined if the line or list is missing.
 */
import type { CartOutput } from '#/core/records/cart';

export const findCartItem = ({ items }: Partial<CartOutput>, sku?: string | null) =>
  items?.find((line) => line.sku === sku);

export const getQuantityInCart = (cart: Partial<CartOutput>, sku?: string | null) =>
  findCartItem(cart, sku)?.qty;
