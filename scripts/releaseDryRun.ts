/**
 * Follows the release steps of `docs/releasing.md` with generated settings and keys, up to the Xcode and
 * Gradle builds. Run it in a copy, because it writes to the project folder.
 */
import assert from 'node:assert/strict';
import { execSync, spawnSync } from 'node:child_process';
import { createHash, verify, X509Certificate } from 'node:crypto';
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { resolve } from 'node:path';

import { version } from '../package.json';
import localSettings from '../settings.json';

const keys = '../keys';
const certificate = 'certificates/certificate.pem';

// Shells and CI servers may set it. It must not turn a release into a development build.
process.env.NODE_ENV = 'development';

const run = (command: string, env = {}) =>
  execSync(command, { stdio: 'inherit', env: { ...process.env, ...env } });

/** Runs the bundle command of a release build in Xcode, and returns its error output. */
function getBundleError() {
  const script = 'expo export:embed --platform ios --dev false --entry-file index.ts';
  const { status, stderr } = spawnSync('npx', [...script.split(' '), '--bundle-output', 'script'], {
    encoding: 'utf8',
  });
  assert.notEqual(status, 0, 'The release was built with invalid settings');
  return stderr;
}

assert.match(getBundleError(), /settings.release.json lacks .*KORVA_GRAPHQL_ENDPOINT/);

const releaseSettings = Object.entries(localSettings).map(([name, value]) => [
  name,
  value.startsWith('{')
    ? value.replace(/^\{\w+\}/, 'https://shop.example')
    : value && `own ${value.length}`,
]);
const validSettings = {
  ...Object.fromEntries(releaseSettings),
  BACKEND_URL: '',
  IDENTITY_URL: '',
  BUILD_NUMBER: 7,
  TRACKING_URL: 'https://adverts.example/collect',
  ATTRIBUTION_LINK_URL: 'https://go.example/',
  UPDATES_CERTIFICATE: certificate,
  APPLE_PAY_MERCHANTS: 'merchant.example',
  APPLE_TEAM: 'ABCDE12345',
  DSN: 'https://key@reports.example/1',
  CRASH_REPORT_PROJECT: 'velmora/home',
};
const writeSettings = (changes = {}) =>
  writeFileSync('settings.release.json', JSON.stringify({ ...validSettings, ...changes }));

writeSettings({
  BUILD_NUMBER: '3.2.0',
  TRACKING_URL: 'https://shop.example/collect',
  ATTRIBUTION_LINK_URL: '',
  BASE_URL: 'https://shop.example',
  IDENTITY_URL: 'https://shop.example/identity',
});
assert.match(
  getBundleError(),
  /needs: ATTRIBUTION_LINK_URL, and .* slash: BASE_URL, IDENTITY_URL, and .* BUILD_NUMBER .* and .* TRACKING_URL .* \(/,
);

writeSettings();
run(
  `npx expo-updates codesigning:generate --key-output-directory ${keys} \
    --certificate-output-directory certificates --certificate-validity-duration-years 10 \
    --certificate-common-name Velmora`,
);
assert.match(getBundleError(), /ios\/ was generated with other settings/);

run('npx expo prebuild --no-install');
run('npx tsx scripts/checkNative.ts');

// The upload of source maps can fail, so the previous update has to be in place until it’s done.
const updateFolder = `updates/${version}`;
const previousUpdate = `${updateFolder}/previous.json`;
mkdirSync(updateFolder, { recursive: true });
writeFileSync(previousUpdate, '{}');
// Replaces the command that uploads source maps.
const uploadCommand = resolve('upload.sh');
writeFileSync(uploadCommand, `#!/bin/sh\ntest "$(find updates -type f)" = ${previousUpdate}\n`, {
  mode: 0o755,
});
run('npm run publish-update', {
  UPDATES_KEY: `${keys}/private-key.pem`,
  SENTRY_CLI_EXECUTABLE: uploadCommand,
  SENTRY_AUTH_TOKEN: 'none',
});
const { publicKey } = new X509Certificate(readFileSync(certificate));
for (const platform of ['ios', 'android']) {
  const manifest = readFileSync(`${updateFolder}/${platform}.json`);
  const [, signature = ''] =
    /^sig="(.+)", keyid="main"$/.exec(
      readFileSync(`${updateFolder}/${platform}.signature`, 'utf8'),
    ) ?? [];
  assert(verify('RSA-SHA256', manifest, publicKey, Buffer.from(signature, 'base64')));

  const { launchAsset, extra } = JSON.parse(manifest.toString());
  const script = readFileSync(launchAsset.url.replace('https://shop.example/', ''));
  assert.equal(createHash('sha256').update(script).digest('base64url'), launchAsset.hash);
  assert(script.includes('_sentryDebugIds'), 'Crash reports need debug IDs to find source maps');
  assert.doesNotMatch(JSON.stringify(extra), /localhost|\{(backend|website)\}/);
  assert.equal(extra.expoClient.extra.settings.BUILD_NUMBER, '7');
}
const published = readdirSync('updates', { recursive: true, encoding: 'utf8' });
assert.deepEqual(
  published.filter((file) => file.endsWith('.map') || file.endsWith('previous.json')),
  [],
);
