import { startLatest } from '#/platform/updates';

import { patiently } from './wait';

/**
 * Loads a part of the app that the shopper waits for. A page that is older than the latest release
 * may ask for what is gone: the app then begins anew, where the shopper is.
 */
export const loadPart = <Part>(load: () => Promise<Part>) =>
  patiently(async () => {
    try {
      return await load();
    } catch (error) {
      if (await startLatest()) return new Promise<never>(() => {});
      throw error;
    }
  }, 3);
