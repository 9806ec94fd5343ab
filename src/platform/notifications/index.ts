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
} from 'expo-notifications';
import { Platform } from 'react-native';

import { appState } from '#/platform/appState';
import { localisation } from '#/platform/localisation';

import type { NotificationData, Notifications } from './types';

export type { NotificationData } from './types';

export const notifications: Notifications = {
  async register() {
    if (!isDevice) return undefined;
    if (Platform.OS === 'android') await createChannel();
    return (await requestPermission()) ? String((await getDevicePushTokenAsync()).data) : null;
  },

  hasPermission: async () => (isDevice ? (await getPermissionsAsync()).granted : undefined),

  addTapListener(onTap) {
    const handleResponse = ({ notification }: NotificationResponse) => {
      clearLastNotificationResponse();
      onTap(getData(notification));
    };
    const launchResponse = getLastNotificationResponse();
    if (launchResponse) handleResponse(launchResponse);
    const subscription = addNotificationResponseReceivedListener(handleResponse);
    return () => subscription.remove();
  },

  clearBadge() {
    if (Platform.OS !== 'ios') return;
    appState.onForeground(() => void setBadgeCountAsync(0).catch(() => {}));
  },
};

/** Android pauses the app for each request, even if the customer has already answered. */
async function requestPermission() {
  const { granted, canAskAgain } = await getPermissionsAsync();
  return granted || (canAskAgain && (await requestPermissionsAsync()).granted);
}

/** On iOS, `content.data` only contains the payload’s field "body". */
function getData({ request: { content, trigger } }: Notification): NotificationData {
  const message = trigger && 'payload' in trigger ? trigger.payload : undefined;
  return { ...message, ...content.data };
}

/** Android requires a channel to request permission and to show notifications. */
const createChannel = () =>
  setNotificationChannelAsync('default', {
    name: localisation.language === 'ar' ? 'الطلبات والعروض' : 'Orders and offers',
    importance: AndroidImportance.HIGH,
  });
