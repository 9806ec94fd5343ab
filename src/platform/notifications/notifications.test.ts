import { getPermissionsAsync, requestPermissionsAsync } from 'expo-notifications';

import { notifications } from '.';

jest.mock('expo-device', () => ({ isDevice: true }));
jest.mock('expo-notifications', () => ({
  getPermissionsAsync: jest.fn(),
  requestPermissionsAsync: jest.fn(async () => ({ granted: true })),
  getDevicePushTokenAsync: async () => ({ data: 'token' }),
}));

test.each([
  ['requests permission at the first launch', { granted: false, canAskAgain: true }, 1, 'token'],
  ['doesn’t request it again once granted', { granted: true, canAskAgain: true }, 0, 'token'],
  ['doesn’t request it again once denied', { granted: false, canAskAgain: false }, 0, null],
])('%s', async (_case, permission, requests, token) => {
  jest.mocked(getPermissionsAsync).mockResolvedValue(permission as never);
  jest.mocked(requestPermissionsAsync).mockClear();
  expect(await notifications.register()).toBe(token);
  expect(requestPermissionsAsync).toHaveBeenCalledTimes(requests);
});
