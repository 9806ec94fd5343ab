/**
 * Makes a release as `docs/phone.md` tells, with settings and keys that it invents, up to where Xcode
 * and Gradle take over. It writes into the project: run it in a copy.
 */
import assert from 'node:assert/strict';
import { execSync, spawnSync } from 'node:child_process';
import { createHash, verify, X509Certificate } from 'node:crypto';
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';

import { version } from '../package.json';
import local from '../settings.json';

const keys = '../keys';
const certificate = 'certificates/certificate.pem';

const run = (command: string, env = {}) =>
  execSync(command, { stdio: 'inherit', env: { ...process.env, ...env } });

/** What Xcode runs for a release, and Gradle with the name of its platform. */
function bundleRefused() {
  const script = 'expo export:embed --platform ios --dev false --entry-file index.ts';
  const { status, stderr } = spawnSync('npx', [...script.split(' '), '--bundle-output', 'script'], {
    encoding: 'utf8',
  });
  assert.notEqual(status, 0, 'A release that is not ready was built');
  return stderr;
}

assert.match(bundleRefused(), /settings.release.json lacks .*KORVA_GRAPHQL_ENDPOINT/);

const own = Object.entries(local).map(([name, value]) => [
  name,
  value.startsWith('{backend}')
    ? value.replace('{backend}', 'https://shop.example')
    : value && `own ${value.length}`,
]);
writeFileSync(
  'settings.release.json',
  JSON.stringify({
    ...Object.fromEntries(own),
    BACKEND_URL: '',
    BUILD_NUMBER: '7',
    TRACKING_URL: 'https://adverts.example/collect',
    ATTRIBUTION_LINK_URL: 'https://go.example/',
    UPDATES_CERTIFICATE: certificate,
    APPLE_PAY_MERCHANTS: 'merchant.example',
    APPLE_TEAM: 'ABCDE12345',
    DSN: 'https://key@reports.example/1',
    CRASH_REPORT_PROJECT: 'velmora/home',
  }),
);
run(
  `npx expo-updates codesigning:generate --key-output-directory ${keys} \
    --certificate-output-directory certificates --certificate-validity-duration-years 10 \
    --certificate-common-name Velmora`,
);
assert.match(bundleRefused(), /ios\/ was generated with other settings/);

run('npx expo prebuild --no-install', { NODE_ENV: 'production' });
run('npx tsx scripts/checkNative.ts');

// Nobody is there to send the source maps to.
run('npm run publish-update', {
  UPDATES_KEY: `${keys}/private-key.pem`,
  SENTRY_CLI_EXECUTABLE: 'true',
  SENTRY_AUTH_TOKEN: 'none',
});
const { publicKey } = new X509Certificate(readFileSync(certificate));
for (const platform of ['ios', 'android']) {
  const path = `updates/${version}`;
  const manifest = readFileSync(`${path}/${platform}.json`);
  const [, signature = ''] =
    /^sig="(.+)", keyid="main"$/.exec(readFileSync(`${path}/${platform}.signature`, 'utf8')) ?? [];
  assert(verify('RSA-SHA256', manifest, publicKey, Buffer.from(signature, 'base64')));

  const { launchAsset, extra } = JSON.parse(manifest.toString());
  const script = readFileSync(launchAsset.url.replace('https://shop.example/', ''));
  assert.equal(createHash('sha256').update(script).digest('base64url'), launchAsset.hash);
  assert(script.includes('_sentryDebugIds'), 'Reports could not tell which script they come from');
  assert.doesNotMatch(JSON.stringify(extra), /localhost|\{backend\}/);
}
const published = readdirSync('updates', { recursive: true, encoding: 'utf8' });
assert.deepEqual(
  published.filter((file) => file.endsWith('.map')),
  [],
);
