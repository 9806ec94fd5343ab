import { Settings } from 'react-native';

/** The phone's own table of an app's settings. */
export const preferences = {
  set: (name: string, value: string) => Settings.set({ [name]: value }),
};
