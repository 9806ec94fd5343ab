import plainStorage from '@react-native-async-storage/async-storage';
import { getItemAsync } from 'expo-secure-store';

import { deviceStore } from '.';

const TOKEN = 'VL_ONLINE_AUTH_TOKEN';

test('a secret is kept in protected storage alone', async () => {
  await deviceStore.set(TOKEN, 'bearer');
  await deviceStore.set('LANGUAGE', 'ar');

  expect(await getItemAsync(TOKEN)).toBe('bearer');
  expect(await plainStorage.getItem(TOKEN)).toBeNull();
  expect(await plainStorage.getItem('LANGUAGE')).toBe('ar');
});

test('a token left in the clear by an earlier version is read, and gone after sign-out', async () => {
  await deviceStore.remove(TOKEN);
  await plainStorage.setItem(TOKEN, 'old bearer');
  expect(await deviceStore.get(TOKEN)).toBe('old bearer');

  await deviceStore.set(TOKEN, 'new bearer');
  await plainStorage.setItem(TOKEN, 'old bearer');
  expect(await deviceStore.get(TOKEN)).toBe('new bearer');

  await deviceStore.remove(TOKEN);
  expect(await deviceStore.get(TOKEN)).toBeNull();
});

test('a secret that outlived the app it was kept for is not read', async () => {
  await deviceStore.set(TOKEN, 'bearer');
  await plainStorage.clear();
  expect(await deviceStore.get(TOKEN)).toBeNull();
});

test('calls for one key take effect in order, whatever each of them waits for', async () => {
  void deviceStore.set(TOKEN, 'bearer');
  void deviceStore.remove(TOKEN);
  expect(await deviceStore.get(TOKEN)).toBeNull();

  const append = (sign: string) => deviceStore.update('list', (list) => (list ?? '') + sign);
  await Promise.all(['a', 'b', 'c'].map(append));
  expect(await deviceStore.get('list')).toBe('abc');
});
