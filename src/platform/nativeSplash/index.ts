import { hide, preventAutoHideAsync, setOptions } from 'expo-splash-screen';
import { Platform } from 'react-native';

/** The picture that the phone shows until the app has drawn something itself. */
export const nativeSplash = {
  keepVisible() {
    setOptions({ fade: false });
    preventAutoHideAsync().catch(() => {});
  },

  /** Waits a moment first, until the app's own first drawing is on the screen. */
  hide: () => void setTimeout(hide, Platform.OS === 'android' ? 1000 : 800),
};
