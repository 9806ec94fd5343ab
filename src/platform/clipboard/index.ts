import { getStringAsync, setStringAsync } from 'expo-clipboard';

export const clipboard = {
  write: async (text: string) => void (await setStringAsync(text)),
  /** Fails when the shopper refuses: some devices ask first. */
  read: () => getStringAsync(),
};
