import plainStorage from '@react-native-async-storage/async-storage';
import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

/**
 * The phone's own store for secrets. iOS keeps them when the app is deleted; the marks beside them
 * go, so that whoever installs it again is not signed in as the last customer.
 */
export const protectedStorage = {
  async get(key: string) {
    return (await plainStorage.getItem(markOf(key))) ? getItemAsync(key) : null;
  },

  async set(key: string, value: string) {
    await setItemAsync(key, value);
    await plainStorage.setItem(markOf(key), 'protected');
  },

  async remove(key: string) {
    await plainStorage.removeItem(markOf(key));
    await deleteItemAsync(key);
  },
};

const markOf = (key: string) => `${key}:kept`;
