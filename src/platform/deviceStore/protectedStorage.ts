import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

/** The phone's own store for secrets. */
export const protectedStorage = {
  get: (key: string) => getItemAsync(key),
  set: (key: string, value: string) => setItemAsync(key, value),
  remove: (key: string) => deleteItemAsync(key),
};
