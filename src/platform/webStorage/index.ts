/** Browsers only. */
export const isStorageBlocked = false;
