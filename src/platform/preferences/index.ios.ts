import { Settings } from 'react-native';

/** The app’s settings in `NSUserDefaults`. */
export const preferences = {
  set: (name: string, value: string) => Settings.set({ [name]: value }),
};
