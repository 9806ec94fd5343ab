import plainStorage from '@react-native-async-storage/async-storage';

import { protectedStorage } from './protectedStorage';

/** Kept encrypted. Earlier versions left them in plain storage, where they are still found. */
const SECRETS = [
  'VL_ONLINE_AUTH_TOKEN',
  'VL_ONLINE_GUEST_TOKEN',
  'VL_ONLINE_USER_TOKEN',
  'VL_ONLINE_PWA_GUEST_TOKEN',
  'lastAppleLoginDetails',
  'remoteConfig',
];

/** Texts that outlive a run. Calls for one key take effect in the order in which they are made. */
export const deviceStore = {
  get: (key: string) => inTurn(key, () => read(key)),
  set: (key: string, value: string) => inTurn(key, () => write(key, value)),
  remove: (key: string) => inTurn(key, () => erase(key)),

  /** Changes a value that several places may be changing at once. */
  update: (key: string, change: (value: string | null) => string) =>
    inTurn(key, async () => write(key, change(await read(key)))),
};

async function read(key: string): Promise<string | null> {
  const secret = SECRETS.includes(key) ? await protectedStorage.get(key) : null;
  return secret ?? plainStorage.getItem(key);
}

async function write(key: string, value: string) {
  if (!SECRETS.includes(key)) return plainStorage.setItem(key, value);
  await protectedStorage.set(key, value);
  await plainStorage.removeItem(key);
}

async function erase(key: string) {
  await plainStorage.removeItem(key);
  if (SECRETS.includes(key)) await protectedStorage.remove(key);
}

const last = new Map<string, Promise<unknown>>();

function inTurn<Result>(key: string, work: () => Promise<Result>): Promise<Result> {
  const done = (last.get(key) ?? Promise.resolve()).then(work, work);
  last.set(key, done);
  return done;
}
