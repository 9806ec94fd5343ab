import { watched } from '#/platform/watched';

/** Browsers keep this to themselves; there the focus tells what is being read. */
export const isHeard = watched(false);
