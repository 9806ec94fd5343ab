import { reloadIfOutdated } from '#/platform/updates';

import { retryWithBackoff } from './wait';

/**
 * Loads a part of the app that the shopper waits for. A page that is older than the latest release
 * may ask for what is gone: the app then begins anew, where the shopper is.
 */
export const loadChunk = <Part>(load: () => Promise<Part>) =>
  retryWithBackoff(async () => {
    try {
      return await load();
    } catch (error) {
      if (await reloadIfOutdated()) return new Promise<never>(() => {});
      throw error;
    }
  }, 3);
