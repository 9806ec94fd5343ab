import { reloadIfOutdated } from '#/platform/updates';

import { retryWithBackoff } from './wait';

/**
 * Lazy-loads a chunk of the app. If loading fails because a new release has replaced the chunk, the
 * page is reloaded.
 */
export const loadChunk = <Module>(load: () => Promise<Module>) =>
  retryWithBackoff(async () => {
    try {
      return await load();
    } catch (error) {
      if (await reloadIfOutdated()) return new Promise<never>(() => {});
      throw error;
    }
  }, 3);
