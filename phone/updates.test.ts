import { createHash, generateKeyPairSync, verify } from 'node:crypto';
import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { testBackend } from '../backend/testing';
import { writeManifests } from '../scripts/updateManifests';
import { findText, start, waitFor } from './app';

testBackend();

const url = 'http://shop.test/updates';
const release = (version: string) => join(__dirname, '../updates', version);
const installed = `0.0.${process.pid}`;

const { publicKey, privateKey } = generateKeyPairSync('rsa', { modulusLength: 2048 });

let newest: { extra: { expoClient: { name: string } } } | undefined;

/** Asks as phones do, and takes a file only if it is whole, and signed with the key that they know. */
Object.assign(globalThis.expo.modules, {
  ExpoUpdates: {
    isEnabled: true,
    shouldDeferToNativeForAPIMethodAvailabilityInDevelopment: true,
    checkForUpdateAsync: async () => ({ isAvailable: (await ask()).status === 200 }),
    async fetchUpdateAsync() {
      const answer = await ask();
      const text = await answer.text();
      const [, signature = ''] = /sig="([^"]+)"/.exec(answer.headers.get('expo-signature')!)!;
      expect(
        verify('RSA-SHA256', Buffer.from(text), publicKey, Buffer.from(signature, 'base64')),
      ).toBe(true);
      const manifest = JSON.parse(text);
      for (const { url: address, hash } of [manifest.launchAsset, ...manifest.assets]) {
        const file = Buffer.from(await (await fetch(address)).arrayBuffer());
        expect(createHash('sha256').update(file).digest('base64url')).toBe(hash);
      }
      newest = manifest;
      return { isNew: true };
    },
  },
});

const ask = () =>
  fetch(url, {
    headers: {
      'expo-platform': require('react-native').Platform.OS,
      'expo-runtime-version': installed,
      'expo-protocol-version': '1',
    },
  });

afterAll(() => rmSync(release(installed), { recursive: true }));

test('an app fetches the newest script for its version when it is opened, and when it comes back', async () => {
  await start();
  await findText('UAE');
  expect((await ask()).status).toBe(204);

  publish(installed);
  comeToFront();
  await waitFor(() => expect(newest?.extra.expoClient.name).toBe('Velmora Home'));

  newest = undefined;
  await start();
  await waitFor(() => expect(newest).toBeDefined());
});

function comeToFront() {
  const { AppState } = require('react-native');
  AppState.currentState = 'active';
  for (const [, tell] of AppState.addEventListener.mock.calls) tell('active');
}

function publish(version: string) {
  const folder = release(version);
  mkdirSync(folder, { recursive: true });
  writeFileSync(join(folder, 'script'), 'newer');
  writeFileSync(join(folder, 'picture'), 'drawn');
  const files = { bundle: 'script', assets: [{ path: 'picture', ext: 'png' }] };
  const metadata = { fileMetadata: { ios: files, android: files } };
  writeFileSync(join(folder, 'metadata.json'), JSON.stringify(metadata));
  const key = Buffer.from(privateKey.export({ type: 'pkcs8', format: 'pem' }));
  writeManifests(folder, { name: 'Velmora Home', slug: 'shop', version, updates: { url } }, key);
}
