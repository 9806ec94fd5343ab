import { collected } from '../backend/shop/collected';
import { testBackend } from '../backend/testing';
import { press, see, start, until } from './app';

const { shop } = testBackend();

const answers = { status: 'denied' };

Object.assign(globalThis.expo.modules, {
  ExpoTrackingTransparency: {
    getPermissionsAsync: async () => answers,
    requestPermissionsAsync: async () => answers,
  },
});

const heardBy = (party: string) => collected(shop).get(party) ?? [];

test('adverts hear nothing of who refuses that they follow; each installation is counted', async () => {
  await start();
  await press('UAE');
  await see('Shop by category');
  await until(() => expect(JSON.stringify(heardBy('analytics'))).toContain('Home Screen'));
  // Only iPhones ask.
  const isRefused = require('react-native').Platform.OS === 'ios';
  const followers = ['marketing', 'attribution'];
  expect(followers.filter((party) => heardBy(party).length > 0)).toEqual(
    isRefused ? [] : followers,
  );

  answers.status = 'granted';
  await start();
  await until(() => expect(followers.map(heardBy)).not.toContainEqual([]));
  const records = ['analytics', ...followers].flatMap(heardBy);
  const [installation, ...others] = new Set(records.map((record) => record.installation));
  expect(installation).toMatch(/^\w{32}$/);
  expect(others).toEqual([]);
});
