import { RECENTLY_VIEWED_ITEM_CODES } from '#/core/constants/storageKeys';

const LIMIT = 24;

/** Puts a product in front of those that were viewed on this device. */
export const storeItemCode = (productId: string) =>
  RECENTLY_VIEWED_ITEM_CODES.update((ids = []) =>
    [productId, ...ids.filter((id) => id !== productId)].slice(0, LIMIT),
  );

export const recentlyViewed = async () => (await RECENTLY_VIEWED_ITEM_CODES.get()) ?? [];
