import { localLocks } from './localLocks';

/**
 * Named locks, shared between browser tabs.
 *
 * - `acquire` returns a function that releases the lock, or undefined if the lock is taken.
 * - `runExclusive` waits for the lock, and holds it while the task runs.
 */
export const locks = localLocks;
