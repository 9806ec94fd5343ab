import plainStorage from '@react-native-async-storage/async-storage';

import { locks } from '#/platform/locks';
import { localLocks } from '#/platform/locks/localLocks';
import { otherTabs } from './otherTabs';
import { secureStorage } from './secureStorage';

/** Persistent string storage. Calls for the same key take effect in order. */
interface DeviceStore {
  get: (key: string) => Promise<string | null>;
  set: (key: string, value: string) => Promise<void>;
  remove: (key: string) => Promise<void>;
  /** Reads and writes the value atomically, also across browser tabs. */
  update: (key: string, change: (value: string | null) => string) => Promise<void>;
  /** Called when another browser tab has changed the value. */
  subscribe: (key: string, onChange: () => void) => () => void;
}

type Storage = Pick<DeviceStore, 'get' | 'set' | 'remove'>;

/** Unencrypted. */
export const deviceStore = createStore({
  get: plainStorage.getItem,
  set: plainStorage.setItem,
  remove: plainStorage.removeItem,
});

async function saveSecurely(key: string, value: string) {
  await secureStorage.set(key, value);
  await plainStorage.removeItem(key);
}

/** Encrypted. Values that earlier versions saved unencrypted are migrated when they’re read. */
export const secureStore = createStore({
  async get(key) {
    const value = await secureStorage.get(key);
    const unencrypted = value === null ? await plainStorage.getItem(key) : null;
    // If migrating fails, the next read tries again.
    if (unencrypted !== null) await saveSecurely(key, unencrypted).catch(() => {});
    return value ?? unencrypted;
  },
  set: saveSecurely,
  async remove(key) {
    await plainStorage.removeItem(key);
    await secureStorage.remove(key);
  },
});

function createStore(storage: Storage): DeviceStore {
  const write = (key: string, task: () => Promise<void>) =>
    localLocks.runExclusive(key, async () => {
      await task();
      otherTabs.notify(key);
    });

  return {
    get: (key) => localLocks.runExclusive(key, () => storage.get(key)),
    set: (key, value) => write(key, () => storage.set(key, value)),
    remove: (key) => write(key, () => storage.remove(key)),
    update: (key, change) =>
      write(key, () =>
        locks.runExclusive(`change of ${key}`, async () =>
          storage.set(key, change(await storage.get(key))),
        ),
      ),
    subscribe: (key, onChange) => otherTabs.subscribe(key, onChange),
  };
}
