import { getLastKnownPositionAsync, requestForegroundPermissionsAsync } from 'expo-location';

import { position } from './index';
import { MAX_AGE, dedupeRequests } from './shared';

jest.mock('expo-location', () => ({
  Accuracy: {},
  getLastKnownPositionAsync: jest.fn(),
  requestForegroundPermissionsAsync: jest.fn(),
}));

const dubai = { latitude: 25.2, longitude: 55.3 };

test('concurrent calls share one request, whose result is cached until it expires', async () => {
  const find = jest.fn(async () => dubai);
  const findPosition = dedupeRequests(find);
  expect(await Promise.all([findPosition(), findPosition()])).toEqual([dubai, dubai]);
  await findPosition();
  expect(find).toHaveBeenCalledTimes(1);

  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + MAX_AGE + 1);
  await findPosition();
  expect(find).toHaveBeenCalledTimes(2);
});

test('denied and failed requests aren’t cached', async () => {
  const find = jest.fn(async () => dubai as typeof dubai | undefined);
  const findPosition = dedupeRequests(find);
  find.mockResolvedValueOnce(undefined).mockRejectedValueOnce(new Error('No signal'));
  expect(await findPosition()).toBeUndefined();
  await expect(findPosition()).rejects.toThrow('No signal');
  expect(await findPosition()).toEqual(dubai);
});

test('the device can be located after a permission request that never settled', async () => {
  jest
    .mocked(requestForegroundPermissionsAsync)
    .mockReturnValueOnce(new Promise(() => {}))
    .mockResolvedValueOnce({ granted: true } as never);
  jest.mocked(getLastKnownPositionAsync).mockResolvedValue({ coords: dubai } as never);
  void position.find();
  expect(await position.find()).toEqual(dubai);
});
