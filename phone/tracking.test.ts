import { collectedEvents } from '../backend/shop/collectedEvents';
import { testBackend } from '../backend/testing';
import { press, findText, start, waitFor } from './app';

const { shop } = testBackend();

const answers = { status: 'denied' };

Object.assign(globalThis.expo.modules, {
  ExpoTrackingTransparency: {
    getPermissionsAsync: async () => answers,
    requestPermissionsAsync: async () => answers,
  },
});

const heardBy = (party: string) => collectedEvents(shop).get(party) ?? [];

test('adverts hear nothing of who refuses that they follow; each installation is counted', async () => {
  await start();
  await press('UAE');
  await findText('Shop by category');
  await waitFor(() => expect(JSON.stringify(heardBy('analytics'))).toContain('Home Screen'));
  // Only iPhones ask.
  const isRefused = require('react-native').Platform.OS === 'ios';
  const followers = ['marketing', 'attribution'];
  expect(followers.filter((party) => heardBy(party).length > 0)).toEqual(
    isRefused ? [] : followers,
  );

  answers.status = 'granted';
  await start();
  await waitFor(() => expect(followers.map(heardBy)).not.toContainEqual([]));
  const records = ['analytics', ...followers].flatMap(heardBy);
  const [installation, ...others] = new Set(records.map((record) => record.installation));
  expect(installation).toMatch(/^\w{32}$/);
  expect(others).toEqual([]);
});
