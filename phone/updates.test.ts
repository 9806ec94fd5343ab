import { createHash, generateKeyPairSync, verify } from 'node:crypto';
import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { testBackend } from '../backend/testing';
import { writeManifests } from '../scripts/updateManifests';
import { bringToForeground, findText, start, waitFor } from './app';

testBackend();

const url = 'http://shop.test/updates';
const getReleaseFolder = (version: string) => join(__dirname, '../updates', version);
const installedVersion = `0.0.${process.pid}`;

const { publicKey, privateKey } = generateKeyPairSync('rsa', { modulusLength: 2048 });

let installedManifest: { extra: { expoClient: { name: string } } } | undefined;

/** Verifies signature and hashes like the native module. */
Object.assign(globalThis.expo.modules, {
  ExpoUpdates: {
    isEnabled: true,
    shouldDeferToNativeForAPIMethodAvailabilityInDevelopment: true,
    checkForUpdateAsync: async () => ({ isAvailable: (await requestUpdate()).status === 200 }),
    async fetchUpdateAsync() {
      const response = await requestUpdate();
      const text = await response.text();
      const [, signature = ''] = /sig="([^"]+)"/.exec(response.headers.get('expo-signature')!)!;
      expect(
        verify('RSA-SHA256', Buffer.from(text), publicKey, Buffer.from(signature, 'base64')),
      ).toBe(true);
      const manifest = JSON.parse(text);
      for (const { url: assetUrl, hash } of [manifest.launchAsset, ...manifest.assets]) {
        const file = Buffer.from(await (await fetch(assetUrl)).arrayBuffer());
        expect(createHash('sha256').update(file).digest('base64url')).toBe(hash);
      }
      installedManifest = manifest;
      return { isNew: true };
    },
  },
});

const requestUpdate = () =>
  fetch(url, {
    headers: {
      'expo-platform': require('react-native').Platform.OS,
      'expo-runtime-version': installedVersion,
      'expo-protocol-version': '1',
    },
  });

afterAll(() => rmSync(getReleaseFolder(installedVersion), { recursive: true }));

test('the latest update is installed on launch and when the app returns to the foreground', async () => {
  await start();
  await findText('UAE');
  expect((await requestUpdate()).status).toBe(204);

  publish(installedVersion);
  bringToForeground();
  await waitFor(() => expect(installedManifest?.extra.expoClient.name).toBe('Velmora Home'));

  installedManifest = undefined;
  await start();
  await waitFor(() => expect(installedManifest).toBeDefined());
});

test('the latest update is also installed if the app fails to open', async () => {
  publish(installedVersion);
  installedManifest = undefined;
  jest.spyOn(console, 'error').mockImplementation();
  jest.doMock('#/navigation/Shop', () => ({
    Shop() {
      throw new Error('The home page has no sections');
    },
  }));
  await start();
  await findText('We couldn’t load the app');
  await waitFor(() => expect(installedManifest).toBeDefined());
});

function publish(version: string) {
  const folder = getReleaseFolder(version);
  mkdirSync(folder, { recursive: true });
  writeFileSync(join(folder, 'script'), 'newer');
  writeFileSync(join(folder, 'image'), 'pixels');
  const files = { bundle: 'script', assets: [{ path: 'image', ext: 'png' }] };
  const metadata = { fileMetadata: { ios: files, android: files } };
  writeFileSync(join(folder, 'metadata.json'), JSON.stringify(metadata));
  const key = Buffer.from(privateKey.export({ type: 'pkcs8', format: 'pem' }));
  writeManifests(folder, { name: 'Velmora Home', slug: 'shop', version, updates: { url } }, key);
}
