/**
 * Browsers have no store for secrets, but keep keys that no script can read out. Values are
 * encrypted with such a key, so that a copy of the browser's files tells nothing.
 */
const encrypted = {
  async get(key: string): Promise<string | null> {
    const sealed = await ask<Sealed | undefined>('readonly', (store) => store.get(key));
    if (!sealed) return null;
    try {
      const opened = await crypto.subtle.decrypt(
        { name: 'AES-GCM', iv: sealed.iv },
        await encryptionKey(),
        sealed.text,
      );
      return new TextDecoder().decode(opened);
    } catch {
      // Sealed with a key that the browser has dropped.
      return null;
    }
  },

  async set(key: string, value: string) {
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const text = await crypto.subtle.encrypt(
      { name: 'AES-GCM', iv },
      await encryptionKey(),
      new TextEncoder().encode(value),
    );
    await ask('readwrite', (store) => store.put({ iv, text } satisfies Sealed, key));
  },

  async remove(key: string) {
    await ask('readwrite', (store) => store.delete(key));
  },
};

const forThisRun = new Map<string, string>();

/** Pages without https cannot encrypt: there a secret is gone with the page. */
const inMemory: typeof encrypted = {
  get: async (key) => forThisRun.get(key) ?? null,
  set: async (key, value) => void forThisRun.set(key, value),
  remove: async (key) => void forThisRun.delete(key),
};

export const secureStorage = isSecureContext ? encrypted : inMemory;

interface Sealed {
  iv: Uint8Array<ArrayBuffer>;
  text: ArrayBuffer;
}

const KEY = 'encryptionKey';

let key: Promise<CryptoKey> | undefined;
const encryptionKey = () => (key ??= findOrMakeKey());

async function findOrMakeKey(): Promise<CryptoKey> {
  const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  // Another tab may have been faster: the first key stays.
  await ask('readwrite', (store) => store.add(fresh, KEY)).catch(() => {});
  return ask<CryptoKey>('readonly', (store) => store.get(KEY));
}

let database: Promise<IDBDatabase> | undefined;

function openDatabase(): Promise<IDBDatabase> {
  const opening = indexedDB.open('protected', 1);
  opening.onupgradeneeded = () => opening.result.createObjectStore('values');
  return answerOf(opening);
}

async function ask<Answer>(
  mode: IDBTransactionMode,
  question: (store: IDBObjectStore) => IDBRequest,
): Promise<Answer> {
  const values = await (database ??= openDatabase());
  return answerOf(question(values.transaction('values', mode).objectStore('values')));
}

const answerOf = <Answer>(request: IDBRequest<Answer>) =>
  new Promise<Answer>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
