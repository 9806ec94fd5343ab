import { isStorageBlocked } from '#/platform/webStorage';

import { localLocks } from './localLocks';

const browserLocks: typeof localLocks = {
  acquire: (name) =>
    new Promise((resolve, reject) => {
      navigator.locks
        .request(name, { ifAvailable: true }, (lock) => {
          if (!lock) return resolve(undefined);
          // The browser holds the lock until this promise resolves or the tab is closed.
          return new Promise<void>((release) => resolve(release));
        })
        .catch(reject);
    }),

  runExclusive: async (name, task) => navigator.locks.request(name, task),
};

/** The Web Locks API requires https. */
export const locks = isSecureContext && !isStorageBlocked ? browserLocks : localLocks;
