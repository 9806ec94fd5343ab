import { RECENTLY_VIEWED_ITEM_CODES } from '#/core/constants/storageKeys';

const MAX_PRODUCTS = 24;

/** Adds a product to the front of the recently viewed ones. */
export const storeItemCode = (productId: string) =>
  RECENTLY_VIEWED_ITEM_CODES.update((ids = []) =>
    [productId, ...ids.filter((id) => id !== productId)].slice(0, MAX_PRODUCTS),
  );

export const getRecentlyViewed = async () => (await RECENTLY_VIEWED_ITEM_CODES.get()) ?? [];
