import { deviceStore, secureStore } from '#/platform/deviceStore';
import { parseJsonWithoutNulls } from '#/platform/json';

/** A value that outlives a run. The device may fail to read or write it: then the call fails. */
export interface StorageKey<Value> {
  name: string;
  /** Nothing when there is none, or when what is there cannot be understood. */
  get(): Promise<Value | undefined>;
  set(value: Value): Promise<void>;
  remove(): Promise<void>;
  /** Changes a value that several places may be changing at once. */
  update(change: (value: Value | undefined) => Value): Promise<void>;
  /** Tells when another tab of the browser has changed the value. */
  subscribe(onChange: () => void): () => void;
}

/**
 * Whom a value belongs to. The customer takes it along on signing out, the country on moving to
 * another, and on the device it stays.
 */
type Owner = 'customer' | 'country' | 'device';
type Owners = Owner | Owner[];

interface Nature {
  /** Kept encrypted. */
  secret?: boolean;
}

/** A record, number or switch, kept as JSON. */
export const jsonKey = <Value>(name: string, owners: Owners, nature?: Nature) =>
  storageKey(
    name,
    owners,
    nature,
    (text) => (parseJsonWithoutNulls(text) ?? undefined) as Value,
    JSON.stringify,
  );

/** A list, kept as JSON. */
export const listKey = <Entry>(name: string, owners: Owners, nature?: Nature) =>
  storageKey<Entry[]>(name, owners, nature, entries, JSON.stringify);

/** A text, kept as it is. */
export const textKey = (name: string, owners: Owners, nature?: Nature) =>
  storageKey<string>(name, owners, nature, String, String);

const takenAlong: { owners: Owner[]; remove: () => Promise<void> }[] = [];

/** Deletes what goes with the customer, or with the country. */
export const clearStorageFor = (owner: 'customer' | 'country') =>
  Promise.all(
    takenAlong.filter(({ owners }) => owners.includes(owner)).map(({ remove }) => remove()),
  );

function storageKey<Value>(
  name: string,
  owners: Owners,
  { secret }: Nature = {},
  parse: (text: string) => Value | undefined,
  print: (value: Value) => string,
): StorageKey<Value> {
  const store = secret ? secureStore : deviceStore;

  function read(text: string | null): Value | undefined {
    try {
      return text === null ? undefined : parse(text);
    } catch {
      return undefined;
    }
  }

  const remove = () => store.remove(name);
  takenAlong.push({ owners: [owners].flat(), remove });
  return {
    name,
    get: async () => read(await store.get(name)),
    set: (value) => store.set(name, print(value)),
    remove,
    update: (change) => store.update(name, (text) => print(change(read(text)))),
    subscribe: (onChange) => store.subscribe(name, onChange),
  };
}

function entries<Entry>(text: string): Entry[] | undefined {
  const value = parseJsonWithoutNulls(text);
  return Array.isArray(value) ? value : undefined;
}
