import plainStorage from '@react-native-async-storage/async-storage';
import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

/**
 * The phone's own store for secrets. iOS keeps its contents when the app is deleted, but plain
 * storage goes with the app. So each secret has a mark there, and counts only with it: whoever
 * installs the app again is not signed in as the last customer.
 */
export const secureStorage = {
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
