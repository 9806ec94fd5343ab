import { collectedEvents } from '../backend/shop/collectedEvents';
import { testBackend } from '../backend/testing';
import { press, findText, start, waitFor } from './app';

const { shop } = testBackend();

const permission = { status: 'denied' };

Object.assign(globalThis.expo.modules, {
  ExpoTrackingTransparency: {
    getPermissionsAsync: async () => permission,
    requestPermissionsAsync: async () => permission,
  },
});

const getRecords = (recipient: string) => collectedEvents(shop).get(recipient) ?? [];

test('marketing and attribution receive no events on iOS until tracking is allowed', async () => {
  await start();
  await press('UAE');
  await findText('Shop by category');
  await waitFor(() => expect(JSON.stringify(getRecords('analytics'))).toContain('Home Screen'));
  // Only iOS requires permission.
  const isTrackingDenied = require('react-native').Platform.OS === 'ios';
  const trackers = ['marketing', 'attribution'];
  expect(trackers.filter((recipient) => getRecords(recipient).length > 0)).toEqual(
    isTrackingDenied ? [] : trackers,
  );
  expect(JSON.stringify(getRecords('analytics')).includes('app_att')).toBe(isTrackingDenied);

  permission.status = 'granted';
  await start();
  await waitFor(() => expect(trackers.map(getRecords)).not.toContainEqual([]));
  const records = ['analytics', ...trackers].flatMap(getRecords);
  const [installation, ...otherInstallations] = new Set(
    records.map((record) => record.installation),
  );
  expect(installation).toMatch(/^\w{32}$/);
  expect(otherInstallations).toEqual([]);
});
