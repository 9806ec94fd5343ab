import { isStorageBlocked } from '#/platform/webStorage';

import { localLocks } from './localLocks';

const browserLocks: typeof localLocks = {
  runExclusive: async (name, task) => navigator.locks.request(name, task),
};

/** The Web Locks API requires https. */
export const locks = isSecureContext && !isStorageBlocked ? browserLocks : localLocks;
