import { isDevice } from 'expo-device';
import {
  addNotificationResponseReceivedListener,
  clearLastNotificationResponse,
  getDevicePushTokenAsync,
  getLastNotificationResponse,
  type NotificationResponse,
  requestPermissionsAsync,
  setNotificationHandler,
} from 'expo-notifications';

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
    const { granted } = await requestPermissionsAsync();
    return granted ? String((await getDevicePushTokenAsync()).data) : null;
  },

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
