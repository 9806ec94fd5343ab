import { testBackend } from '../backend/testing';
import { press, findText, start } from './app';

testBackend();

const link = 'dovuziroroz://app/ae/en/furniture/living-room';

/** The native event for a tapped push notification. */
function createNotificationResponse(payload: object) {
  const isAndroid = require('react-native').Platform.OS === 'android';
  const request = isAndroid
    ? {
        identifier: '0:17',
        trigger: { type: 'push', channelId: null },
        content: {
          title: null,
          data: { 'google.message_id': '0:17', ...stringifyValues(payload) },
        },
      }
    : {
        identifier: 'E621E1F8',
        trigger: {
          class: 'UNPushNotificationTrigger',
          type: 'push',
          repeats: false,
          payload: { aps: { alert: 'New season' }, ...payload },
        },
        content: { title: 'New season', body: null, data: null },
      };
  return {
    actionIdentifier: 'expo.modules.notifications.actions.DEFAULT',
    notification: { date: 0, request },
  };
}

/** Android only delivers string values. */
const stringifyValues = (payload: object) =>
  Object.fromEntries(
    Object.entries(payload).map(([name, value]) => [
      name,
      typeof value === 'string' ? value : JSON.stringify(value),
    ]),
  );

let lastResponse: object | null = null;
let tap = (_response: object) => {};

Object.assign(globalThis.expo.modules.ExpoNotificationsEmitter!, {
  getLastNotificationResponse: () => lastResponse,
  clearLastNotificationResponse: () => void (lastResponse = null),
  addListener(_event: string, listener: typeof tap) {
    tap = listener;
    return { remove() {} };
  },
});

const badges: number[] = [];

Object.assign(globalThis.expo.modules, {
  ExpoBadgeModule: { setBadgeCountAsync: async (count: number) => void badges.push(count) },
});

test('tapping a push notification opens its link, whether or not the app was running', async () => {
  await start();
  await press('UAE');
  await findText('Shop by category');

  lastResponse = createNotificationResponse({ payload: { deeplink: link } });
  await start();
  await findText('Filter');
  expect(lastResponse).toBeNull();
  expect(badges).toEqual(require('react-native').Platform.OS === 'ios' ? [0, 0] : []);

  await start();
  await findText('Shop by category');
  tap(createNotificationResponse({ url: link }));
  await findText('Filter');
});
