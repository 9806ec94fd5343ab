import { deviceStore, secureStore } from '#/platform/deviceStore';

import { clearStorageFor, jsonKey, listKey, textKey } from './storage';

const profile = jsonKey<{ name: string }>('profile', 'customer');
const address = jsonKey<{ city: string }>('place', ['customer', 'country']);
const token = textKey('token', 'customer', { secret: true });
const recentlyViewed = listKey<string>('seen', 'device');

test.each([
  [profile, '{"name":', undefined],
  [profile, 'null', undefined],
  [recentlyViewed, '{"0":"SOFA"}', undefined],
  [recentlyViewed, '["SOFA",null]', ['SOFA']],
])('%j ignores invalid data in %s', async ({ name, get }, stored, value) => {
  await deviceStore.set(name, stored);
  expect(await get()).toEqual(value);
});

test('textKey saves secrets in the secure store, without JSON quotes', async () => {
  await token.set('5');
  expect(await token.get()).toBe('5');
  expect(await secureStore.get('token')).toBe('5');
  expect(await deviceStore.get('token')).toBeNull();
});

test('clearStorageFor deletes the values of the customer or country', async () => {
  await profile.set({ name: 'Layla' });
  await address.set({ city: 'Dubai' });
  await recentlyViewed.set(['SOFA']);
  await clearStorageFor('country');
  expect([await profile.get(), await address.get()]).toEqual([{ name: 'Layla' }, undefined]);
  await clearStorageFor('customer');
  expect([await profile.get(), await recentlyViewed.get()]).toEqual([undefined, ['SOFA']]);
});
