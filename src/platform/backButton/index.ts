import { BackHandler, DeviceEventEmitter } from 'react-native';

/** The system back button of Android. */
export const backButton = {
  /** `onBack` returns true if it has handled the press. The latest listener is called first. */
  addListener(onBack: () => boolean) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', onBack);
    return () => subscription.remove();
  },
  press: () => DeviceEventEmitter.emit('hardwareBackPress'),
  leaveApp: () => BackHandler.exitApp(),
};
