/** Browsers that block all cookies also deny access to storage, locks and broadcast channels. */
export const isStorageBlocked = isBlocked();

// Keeps the shop usable until the page is closed.
if (isStorageBlocked) {
  for (const name of ['localStorage', 'sessionStorage'])
    Object.defineProperty(window, name, { value: createMemoryStorage() });
}

function isBlocked() {
  try {
    return !window.localStorage;
  } catch {
    return true;
  }
}

/** Like in a browser’s own storage, the entries are properties. */
function createMemoryStorage(): Storage {
  return Object.create({
    get length() {
      return Object.keys(this).length;
    },
    key(index: number) {
      return Object.keys(this)[index] ?? null;
    },
    getItem(this: Record<string, string>, key: string) {
      return Object.hasOwn(this, key) ? String(this[key]) : null;
    },
    setItem(this: Record<string, string>, key: string, value: string) {
      this[key] = value;
    },
    removeItem(this: Record<string, string>, key: string) {
      delete this[key];
    },
    clear(this: Record<string, string>) {
      for (const key of Object.keys(this)) delete this[key];
    },
  } satisfies Storage);
}
