import plainStorage from '@react-native-async-storage/async-storage';

import { locks } from '#/platform/locks';
import { localLocks } from '#/platform/locks/localLocks';
import { otherTabs } from './otherTabs';
import { secureStorage } from './secureStorage';

/** Texts that outlive a run. Calls for one key take effect in the order in which they are made. */
interface DeviceStore {
  /** Null when there is none. */
  get: (key: string) => Promise<string | null>;
  set: (key: string, value: string) => Promise<void>;
  remove: (key: string) => Promise<void>;
  /** Changes a value that several places may be changing at once. */
  update: (key: string, change: (value: string | null) => string) => Promise<void>;
  /** Tells when another tab of the browser has changed the value. */
  subscribe: (key: string, onChange: () => void) => () => void;
}

type Storage = Pick<DeviceStore, 'get' | 'set' | 'remove'>;

/** What anybody with the phone in hand may read. */
export const deviceStore = inTurn({
  get: plainStorage.getItem,
  set: plainStorage.setItem,
  remove: plainStorage.removeItem,
});

async function protect(key: string, value: string) {
  await secureStorage.set(key, value);
  await plainStorage.removeItem(key);
}

/** What is kept encrypted. Earlier versions left it in plain storage: it moves when it is read. */
export const secureStore = inTurn({
  async get(key) {
    const value = await secureStorage.get(key);
    const left = value === null ? await plainStorage.getItem(key) : null;
    // Where it cannot be protected now, it is found again the next time.
    if (left !== null) await protect(key, left).catch(() => {});
    return value ?? left;
  },
  set: protect,
  async remove(key) {
    await plainStorage.removeItem(key);
    await secureStorage.remove(key);
  },
});

function inTurn(storage: Storage): DeviceStore {
  const write = (key: string, work: () => Promise<void>) =>
    localLocks.runExclusive(key, async () => {
      await work();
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
    subscribe: (key, onChange) => otherTabs.watch(key, onChange),
  };
}
