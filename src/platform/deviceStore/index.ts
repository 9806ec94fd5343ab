import plainStorage from '@react-native-async-storage/async-storage';

import { locks } from '#/platform/locks';
import { thisRun } from '#/platform/locks/thisRun';
import { otherTabs } from './otherTabs';
import { protectedStorage } from './protectedStorage';

/** Texts that outlive a run. Calls for one key take effect in the order in which they are made. */
interface DeviceStore {
  /** Null when there is none. */
  get: (key: string) => Promise<string | null>;
  set: (key: string, value: string) => Promise<void>;
  remove: (key: string) => Promise<void>;
  /** Changes a value that several places may be changing at once. */
  update: (key: string, change: (value: string | null) => string) => Promise<void>;
  /** Tells when another tab of the browser has changed the value. */
  watch: (key: string, onChange: () => void) => () => void;
}

type Storage = Pick<DeviceStore, 'get' | 'set' | 'remove'>;

/** What anybody with the phone in hand may read. */
export const deviceStore = inTurn({
  get: plainStorage.getItem,
  set: plainStorage.setItem,
  remove: plainStorage.removeItem,
});

async function protect(key: string, value: string) {
  await protectedStorage.set(key, value);
  await plainStorage.removeItem(key);
}

/** What is kept encrypted. Earlier versions left it in plain storage: it moves when it is read. */
export const protectedStore = inTurn({
  async get(key) {
    const value = await protectedStorage.get(key);
    const left = value === null ? await plainStorage.getItem(key) : null;
    // Where it cannot be protected now, it is found again the next time.
    if (left !== null) await protect(key, left).catch(() => {});
    return value ?? left;
  },
  set: protect,
  async remove(key) {
    await plainStorage.removeItem(key);
    await protectedStorage.remove(key);
  },
});

function inTurn(storage: Storage): DeviceStore {
  const write = (key: string, work: () => Promise<void>) =>
    thisRun.inTurn(key, async () => {
      await work();
      otherTabs.tell(key);
    });

  return {
    get: (key) => thisRun.inTurn(key, () => storage.get(key)),
    set: (key, value) => write(key, () => storage.set(key, value)),
    remove: (key) => write(key, () => storage.remove(key)),
    update: (key, change) =>
      write(key, () =>
        locks.inTurn(`change of ${key}`, async () =>
          storage.set(key, change(await storage.get(key))),
        ),
      ),
    watch: (key, onChange) => otherTabs.watch(key, onChange),
  };
}
