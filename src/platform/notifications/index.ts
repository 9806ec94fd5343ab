import { isDevice } from 'expo-device';
import {
  addNotificationResponseReceivedListener,
  AndroidImportance,
  clearLastNotificationResponse,
  getDevicePushTokenAsync,
  getLastNotificationResponse,
  getPermissionsAsync,
  type NotificationResponse,
  requestPermissionsAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
} from 'expo-notifications';
import { Platform } from 'react-native';

import { localisation } from '#/platform/localisation';

import type { Notifications } from './types';

export type { NotificationData } from './types';

// Without this, what arrives while the app is open is not shown.
setNotificationHandler({
  handleNotification: async () => ({
    shouldShowBanner: true,
    shouldShowList: true,
    shouldPlaySound: true,
    shouldSetBadge: true,
  }),
});

export const notifications: Notifications = {
  async register() {
    if (!isDevice) return undefined;
    if (Platform.OS === 'android') await openChannel();
    const { granted } = await requestPermissionsAsync();
    return granted ? String((await getDevicePushTokenAsync()).data) : null;
  },

  areAllowed: async () => (isDevice ? (await getPermissionsAsync()).granted : undefined),

  watchTaps(onTap) {
    const tell = ({ notification }: NotificationResponse) => {
      clearLastNotificationResponse();
      onTap(notification.request.content.data ?? {});
    };
    const opening = getLastNotificationResponse();
    if (opening) tell(opening);
    const subscription = addNotificationResponseReceivedListener(tell);
    return () => subscription.remove();
  },
};

/** Android asks for permission, and shows messages, only once there is a channel for them. */
const openChannel = () =>
  setNotificationChannelAsync('default', {
    name: localisation.language === 'ar' ? 'الطلبات والعروض' : 'Orders and offers',
    importance: AndroidImportance.HIGH,
  });
