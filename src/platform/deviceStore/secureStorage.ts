import plainStorage from '@react-native-async-storage/async-storage';
import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

/**
 * Keychain or Keystore. The iOS keychain survives uninstalling the app, so a marker in plain storage, which
 * doesn’t, prevents a reinstalled app from signing in the previous customer.
 */
export const secureStorage = {
  async get(key: string) {
    return (await plainStorage.getItem(getMarkerKey(key))) ? getItemAsync(key) : null;
  },

  async set(key: string, value: string) {
    await setItemAsync(key, value);
    await plainStorage.setItem(getMarkerKey(key), 'protected');
  },

  async remove(key: string) {
    await plainStorage.removeItem(getMarkerKey(key));
    await deleteItemAsync(key);
  },
};

const getMarkerKey = (key: string) => `${key}:kept`;
