import { NativeModules } from 'react-native';

/** The cookies of the retailer's pages, which keep a customer signed in there. */
export const cookies = {
  clearAll() {
    NativeModules.Networking?.clearCookies(() => {});
  },
};
