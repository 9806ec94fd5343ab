import plainStorage from '@react-native-async-storage/async-storage';
import { getItemAsync } from 'expo-secure-store';

import { deviceStore, secureStore } from '.';

const TOKEN = 'VL_ONLINE_AUTH_TOKEN';

test('a secret is only saved in secure storage', async () => {
  await secureStore.set(TOKEN, 'bearer');
  expect(await getItemAsync(TOKEN)).toBe('bearer');
  expect(await plainStorage.getItem(TOKEN)).toBeNull();
});

test('a token saved unencrypted by an earlier version is moved to secure storage', async () => {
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

test('a secret from before the app was reinstalled is ignored', async () => {
  await secureStore.set(TOKEN, 'bearer');
  await plainStorage.clear();
  expect(await secureStore.get(TOKEN)).toBeNull();
});

test('concurrent calls for the same key take effect in order', async () => {
  void secureStore.set(TOKEN, 'bearer');
  void secureStore.remove(TOKEN);
  expect(await secureStore.get(TOKEN)).toBeNull();

  const appendItem = (letter: string) =>
    deviceStore.update('list', (list) => (list ?? '') + letter);
  await Promise.all(['a', 'b', 'c'].map(appendItem));
  expect(await deviceStore.get('list')).toBe('abc');
});
