import { isStorageBlocked } from '#/platform/webStorage';

/**
 * Encrypts values in IndexedDB with a key that scripts can use but not export, so that they can’t be read
 * from a copy of the browser’s files.
 */
const encryptedStorage = {
  async get(key: string): Promise<string | null> {
    const encryptedValue = await runRequest<EncryptedValue | undefined>('readonly', (store) =>
      store.get(key),
    );
    if (!encryptedValue) return null;
    try {
      const decrypted = await crypto.subtle.decrypt(
        { name: 'AES-GCM', iv: encryptedValue.iv },
        await getEncryptionKey(),
        encryptedValue.text,
      );
      return new TextDecoder().decode(decrypted);
    } catch {
      // The browser has deleted the key that encrypted the value.
      return null;
    }
  },

  async set(key: string, value: string) {
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const text = await crypto.subtle.encrypt(
      { name: 'AES-GCM', iv },
      await getEncryptionKey(),
      new TextEncoder().encode(value),
    );
    await runRequest('readwrite', (store) => store.put({ iv, text } satisfies EncryptedValue, key));
  },

  async remove(key: string) {
    await runRequest('readwrite', (store) => store.delete(key));
  },
};

const values = new Map<string, string>();

/** Web Crypto requires https. Without it, secrets are lost when the page is closed. */
const memoryStorage: typeof encryptedStorage = {
  get: async (key) => values.get(key) ?? null,
  set: async (key, value) => void values.set(key, value),
  remove: async (key) => void values.delete(key),
};

export const secureStorage =
  isSecureContext && !isStorageBlocked ? encryptedStorage : memoryStorage;

interface EncryptedValue {
  iv: Uint8Array<ArrayBuffer>;
  text: ArrayBuffer;
}

const KEY_NAME = 'encryptionKey';

let key: Promise<CryptoKey> | undefined;
const getEncryptionKey = () => (key ??= getOrCreateKey());

async function getOrCreateKey(): Promise<CryptoKey> {
  const newKey = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  // Fails if another tab has already added a key.
  await runRequest('readwrite', (store) => store.add(newKey, KEY_NAME)).catch(() => {});
  const storedKey = await runRequest<CryptoKey | undefined>('readonly', (store) =>
    store.get(KEY_NAME),
  );
  // Some browsers can’t store keys. There, secrets are lost when the page is closed.
  return storedKey ?? newKey;
}

let database: Promise<IDBDatabase> | undefined;

const openDatabase = () =>
  new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open('protected', 1);
    request.onupgradeneeded = () => request.result.createObjectStore('values');
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

const openTransactions = new Set<IDBTransaction>();
let isLeaving = false;

// In Safari, the open transactions of a page in the back/forward cache block all other pages.
window.addEventListener('pagehide', () => {
  isLeaving = true;
  for (const transaction of openTransactions) transaction.abort();
});

async function runRequest<Result>(
  mode: IDBTransactionMode,
  createRequest: (store: IDBObjectStore) => IDBRequest,
): Promise<Result> {
  const db = await (database ??= openDatabase());
  return new Promise((resolve, reject) => {
    if (isLeaving) return;
    const transaction = db.transaction('values', mode);
    const request = createRequest(transaction.objectStore('values'));
    openTransactions.add(transaction);
    request.onsuccess = () => openTransactions.delete(transaction);
    transaction.oncomplete = () => resolve(request.result);
    transaction.onabort = () => {
      openTransactions.delete(transaction);
      if (!isLeaving) reject(request.error ?? transaction.error);
    };
  });
}
