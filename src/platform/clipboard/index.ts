import { getStringAsync, setStringAsync } from 'expo-clipboard';

export const clipboard = {
  write: async (text: string) => void (await setStringAsync(text)),
  /** Some devices ask the shopper first; a refusal fails. */
  read: () => getStringAsync(),
};
