import { launchImageLibraryAsync } from 'expo-image-picker';

import { selectPhotos } from './index';

jest.mock('expo-image-picker', () => ({ launchImageLibraryAsync: jest.fn() }));

test('a photo that can’t be downloaded from the cloud is reported', async () => {
  const error = new Error('Cannot load representation of type public.jpeg');
  jest.mocked(launchImageLibraryAsync).mockRejectedValue(error);
  const onFailure = jest.fn();
  expect(await selectPhotos({ limit: 3, onFailure })).toEqual([]);
  expect(onFailure).toHaveBeenCalledWith(error);
});
