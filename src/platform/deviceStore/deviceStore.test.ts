import plainStorage from '@react-native-async-storage/async-storage';
import { getItemAsync } from 'expo-secure-store';

import { deviceStore, secureStore } from '.';

const TOKEN = 'VL_ONLINE_AUTH_TOKEN';

test('a secret is kept in protected storage alone', async () => {
  await secureStore.set(TOKEN, 'bearer');
  expect(await getItemAsync(TOKEN)).toBe('bearer');
  expect(await plainStorage.getItem(TOKEN)).toBeNull();
});

test('a token left in the clear by an earlier version is read, and gone after sign-out', async () => {
  await secureStore.remove(TOKEN);
  await plainStorage.setItem(TOKEN, 'old bearer');
  expect(await secureStore.get(TOKEN)).toBe('old bearer');
  expect(await plainStorage.getItem(TOKEN)).toBeNull();
  expect(await secureStore.get(TOKEN)).toBe('old bearer');

  await secureStore.set(TOKEN, 'new bearer');
  await plainStorage.setItem(TOKEN, 'old bearer');
  expect(await secureStore.get(TOKEN)).toBe('new bearer');

  await secureStore.remove(TOKEN);
  expect(await secureStore.get(TOKEN)).toBeNull();
});

test('a secret that outlived the app it was kept for is not read', async () => {
  await secureStore.set(TOKEN, 'bearer');
  await plainStorage.clear();
  expect(await secureStore.get(TOKEN)).toBeNull();
});

test('calls for one key take effect in order, whatever each of them waits for', async () => {
  void secureStore.set(TOKEN, 'bearer');
  void secureStore.remove(TOKEN);
  expect(await secureStore.get(TOKEN)).toBeNull();

  const append = (sign: string) => deviceStore.update('list', (list) => (list ?? '') + sign);
  await Promise.all(['a', 'b', 'c'].map(append));
  expect(await deviceStore.get('list')).toBe('abc');
});
