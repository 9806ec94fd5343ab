import { BackHandler } from 'react-native';

/** The phone's own back button. */
export const backButton = {
  /** `onBack` returns true when it has handled the press. The latest one is asked first. */
  watch(onBack: () => boolean) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', onBack);
    return () => subscription.remove();
  },
  leaveApp: () => BackHandler.exitApp(),
};
