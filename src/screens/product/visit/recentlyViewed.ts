import { RECENTLY_VIEWED_ITEM_CODES } from '#/core/constants/storageKeys';
import { deviceStore } from '#/platform/deviceStore';

const LIMIT = 24;

/** Puts a product in front of those that were viewed on this device. */
export const storeItemCode = (productId: string) =>
  deviceStore.update(RECENTLY_VIEWED_ITEM_CODES, (kept) =>
    JSON.stringify([productId, ...read(kept).filter((id) => id !== productId)].slice(0, LIMIT)),
  );

export const recentlyViewed = async () => read(await deviceStore.get(RECENTLY_VIEWED_ITEM_CODES));

function read(kept: string | null): string[] {
  try {
    const ids: unknown = JSON.parse(kept ?? '[]');
    return Array.isArray(ids) ? ids : [];
  } catch {
    // What can't be read is written anew.
    return [];
  }
}
