import { setStringAsync } from 'expo-clipboard';

export const clipboard = {
  write: async (text: string) => void (await setStringAsync(text)),
};
