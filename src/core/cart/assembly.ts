import type { CartOutput } from '#/core/records/cart';

/** The sellers whose assembly service is on the cart. */
export const getAssemblySellerIds = ({ cartMeta }: Partial<CartOutput>): string[] =>
  (cartMeta?.sellerAssemblyInfo ?? []).filter((id) => id !== null);
