import { deviceStore, secureStore } from '#/platform/deviceStore';
import { parseJsonWithoutNulls } from '#/platform/json';

/** A persisted value. All methods reject if the device fails to read or write it. */
export interface StorageKey<Value> {
  name: string;
  /** Undefined if the value is missing or can’t be parsed. */
  get(): Promise<Value | undefined>;
  set(value: Value): Promise<void>;
  remove(): Promise<void>;
  /** Updates the value atomically. */
  update(change: (value: Value | undefined) => Value): Promise<void>;
  /** Called when another browser tab changes the value. Returns a function to unsubscribe. */
  subscribe(onChange: () => void): () => void;
}

/** Whether a value is deleted on sign-out, when the country changes, or never. */
type Scope = 'customer' | 'country' | 'device';
type Scopes = Scope | Scope[];

interface Options {
  /** Stored encrypted. */
  secret?: boolean;
}

/** Stores any value as JSON. */
export const jsonKey = <Value>(name: string, scopes: Scopes, options?: Options) =>
  storageKey(
    name,
    scopes,
    options,
    (text) => (parseJsonWithoutNulls(text) ?? undefined) as Value,
    JSON.stringify,
  );

/** Stores an array as JSON. */
export const listKey = <Entry>(name: string, scopes: Scopes, options?: Options) =>
  storageKey<Entry[]>(name, scopes, options, parseArray, JSON.stringify);

/** Stores a string as it is. */
export const textKey = (name: string, scopes: Scopes, options?: Options) =>
  storageKey<string>(name, scopes, options, String, String);

const registeredKeys: { scopes: Scope[]; remove: () => Promise<void> }[] = [];

/** Deletes all values that belong to the current customer or country. */
export const clearStorageFor = (scope: 'customer' | 'country') =>
  Promise.all(
    registeredKeys.filter(({ scopes }) => scopes.includes(scope)).map(({ remove }) => remove()),
  );

function storageKey<Value>(
  name: string,
  scopes: Scopes,
  { secret }: Options = {},
  parse: (text: string) => Value | undefined,
  serialize: (value: Value) => string,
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
  registeredKeys.push({ scopes: [scopes].flat(), remove });
  return {
    name,
    get: async () => read(await store.get(name)),
    set: (value) => store.set(name, serialize(value)),
    remove,
    update: (change) => store.update(name, (text) => serialize(change(read(text)))),
    subscribe: (onChange) => store.subscribe(name, onChange),
  };
}

function parseArray<Entry>(text: string): Entry[] | undefined {
  const value = parseJsonWithoutNulls(text);
  return Array.isArray(value) ? value : undefined;
}
