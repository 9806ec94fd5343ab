import { localLocks } from './localLocks';

const betweenTabs: typeof localLocks = {
  acquire: (name) =>
    new Promise((resolve, reject) => {
      navigator.locks
        .request(name, { ifAvailable: true }, (lock) => {
          if (!lock) return resolve(undefined);
          // The browser takes it back once this promise is kept, or with the tab.
          return new Promise<void>((letGo) => resolve(letGo));
        })
        .catch(reject);
    }),

  runExclusive: async (name, work) => navigator.locks.request(name, work),
};

/** Pages without https have no locks, and share no secrets either. */
export const locks = isSecureContext ? betweenTabs : localLocks;
