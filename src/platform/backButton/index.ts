import { BackHandler } from 'react-native';

/** The phone's own back button. */
export const backButton = {
  /** `onBack` tells whether it has dealt with the press; the latest one is asked first. */
  watch(onBack: () => boolean) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', onBack);
    return () => subscription.remove();
  },
  leaveApp: () => BackHandler.exitApp(),
};
