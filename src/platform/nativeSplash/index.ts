import { hide, preventAutoHideAsync, setOptions } from 'expo-splash-screen';
import { Platform } from 'react-native';

/** The splash screen that the system shows while the app launches. */
export const nativeSplash = {
  keepVisible() {
    setOptions({ fade: false });
    preventAutoHideAsync().catch(() => {});
  },

  /** Hides it after a delay, so that the app’s first frame is visible. */
  hide: () => void setTimeout(hide, Platform.OS === 'android' ? 1000 : 800),
};
