import { hide, preventAutoHideAsync, setOptions } from 'expo-splash-screen';

/** The picture that the phone shows until the app has drawn something itself. */
export const launchImage = {
  keep() {
    setOptions({ fade: false });
    preventAutoHideAsync().catch(() => {});
  },
  hide,
};
