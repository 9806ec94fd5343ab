import { getCameraPermissionsAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import { getForegroundPermissionsAsync, requestForegroundPermissionsAsync } from 'expo-location';
import { Linking } from 'react-native';

export const permissions = {
  /** Expo’s packages wait for each other’s dialogs. With `PermissionsAndroid`, an answer could get lost. */
  async requestForWebPages() {
    if (!(await getCameraPermissionsAsync()).granted) await requestCameraPermissionsAsync();
    if (!(await getForegroundPermissionsAsync()).granted) await requestForegroundPermissionsAsync();
  },

  hasSettings: true,
  openSettings: () => Linking.openSettings(),
};
