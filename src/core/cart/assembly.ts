import type { CartOutput } from '#/core/records/cart';

/** Sellers whose assembly service has been added to the cart. */
export const getAssemblySellerIds = ({ cartMeta }: Partial<CartOutput>): string[] =>
  (cartMeta?.sellerAssemblyInfo ?? []).filter((id) => id !== null);
