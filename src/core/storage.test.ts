import { deviceStore, secureStore } from '#/platform/deviceStore';

import { clearStorageFor, jsonKey, listKey, textKey } from './storage';

const profile = jsonKey<{ name: string }>('profile', 'customer');
const place = jsonKey<{ city: string }>('place', ['customer', 'country']);
const token = textKey('token', 'customer', { secret: true });
const seen = listKey<string>('seen', 'device');

test.each([
  [profile, '{"name":', undefined],
  [profile, 'null', undefined],
  [seen, '{"0":"SOFA"}', undefined],
  [seen, '["SOFA",null]', ['SOFA']],
])('%j finds %s, and reads what can be understood', async ({ name, get }, kept, value) => {
  await deviceStore.set(name, kept);
  expect(await get()).toEqual(value);
});

test('a secret is kept apart, a text as it is', async () => {
  await token.set('5');
  expect(await token.get()).toBe('5');
  expect(await secureStore.get('token')).toBe('5');
  expect(await deviceStore.get('token')).toBeNull();
});

test('a value goes with the customer, with the country, or stays', async () => {
  await profile.set({ name: 'Layla' });
  await place.set({ city: 'Dubai' });
  await seen.set(['SOFA']);
  await clearStorageFor('country');
  expect([await profile.get(), await place.get()]).toEqual([{ name: 'Layla' }, undefined]);
  await clearStorageFor('customer');
  expect([await profile.get(), await seen.get()]).toEqual([undefined, ['SOFA']]);
});
