import { localLocks } from './localLocks';

/** Named locks, shared between browser tabs. A task waits for its lock, and holds it while it runs. */
export const locks = localLocks;
