import { localLocks } from './localLocks';

/**
 * What one run of the app has to itself, for as long as it lives. In a browser there is one for each
 * tab, on a phone no other.
 *
 * - `take` gives what lets a name go again; nothing if somebody has it.
 * - `inTurn` does its work once nobody else does any under that name.
 */
export const locks = localLocks;
