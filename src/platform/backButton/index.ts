import { BackHandler, DeviceEventEmitter } from 'react-native';

/** The phone's own back button. */
export const backButton = {
  /** `onBack` returns true when it has handled the press. The latest one is asked first. */
  watch(onBack: () => boolean) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', onBack);
    return () => subscription.remove();
  },
  /** Does what a press does. */
  press: () => DeviceEventEmitter.emit('hardwareBackPress'),
  leaveApp: () => BackHandler.exitApp(),
};
