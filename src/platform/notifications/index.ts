import { isDevice } from 'expo-device';
import {
  addNotificationResponseReceivedListener,
  AndroidImportance,
  clearLastNotificationResponse,
  getDevicePushTokenAsync,
  getLastNotificationResponse,
  getPermissionsAsync,
  type Notification,
  type NotificationResponse,
  requestPermissionsAsync,
  setBadgeCountAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
} from 'expo-notifications';
import { Platform } from 'react-native';

import { appState } from '#/platform/appState';
import { localisation } from '#/platform/localisation';

import type { NotificationData, Notifications } from './types';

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

  hasPermission: async () => (isDevice ? (await getPermissionsAsync()).granted : undefined),

  addTapListener(onTap) {
    const tell = ({ notification }: NotificationResponse) => {
      clearLastNotificationResponse();
      onTap(dataOf(notification));
    };
    const opening = getLastNotificationResponse();
    if (opening) tell(opening);
    const subscription = addNotificationResponseReceivedListener(tell);
    return () => subscription.remove();
  },

  clearBadge() {
    if (Platform.OS !== 'ios') return;
    appState.onForeground(() => void setBadgeCountAsync(0).catch(() => {}));
  },
};

/** iPhones hand over as data what stands in a field "body", and the whole message apart from it. */
function dataOf({ request: { content, trigger } }: Notification): NotificationData {
  const message = trigger && 'payload' in trigger ? trigger.payload : undefined;
  return { ...message, ...content.data };
}

/** Android asks for permission, and shows messages, only once there is a channel for them. */
const openChannel = () =>
  setNotificationChannelAsync('default', {
    name: localisation.language === 'ar' ? 'الطلبات والعروض' : 'Orders and offers',
    importance: AndroidImportance.HIGH,
  });
