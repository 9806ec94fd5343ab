/**
 * Builds an over-the-air update for installed apps in `updates/`, ready to be served as static files.
 * `UPDATES_KEY` is the path of the signing key.
 */
import { execFileSync } from 'node:child_process';
import { createPrivateKey, X509Certificate } from 'node:crypto';
import { mkdirSync, readdirSync, readFileSync, renameSync, rmSync } from 'node:fs';
import { dirname, join } from 'node:path';

import { getConfig } from 'expo/config';

import { writeManifests } from './updateManifests';

const root = join(__dirname, '..');
const { exp: app } = getConfig(root, { isPublicConfig: true });
const settings: Record<string, string> = app.extra?.settings;
const published = join(root, 'updates', app.version ?? '');
const output = join(root, `.expo/update-${process.pid}`);

if (!app.updates?.url) throw new Error('UPDATES_URL is missing: the URL that serves the updates');
const key = readKey();
try {
  run('expo', 'export', '-p', 'ios', '-p', 'android', '--source-maps', '--output-dir', output);
  if (settings.DSN) run('sentry-expo-upload-sourcemaps', output);
  removeSourceMaps();
  writeManifests(output, app, key);
  // Replaces the previous update only after all steps succeeded.
  rmSync(published, { recursive: true, force: true });
  mkdirSync(dirname(published), { recursive: true });
  renameSync(output, published);
} finally {
  rmSync(output, { recursive: true, force: true });
}

function run(...command: string[]) {
  execFileSync('npx', command, { cwd: root, stdio: 'inherit' });
}

/** Checks that the key matches the certificate in installed apps, which would reject the update. */
function readKey() {
  if (!settings.UPDATES_CERTIFICATE) return undefined;
  const { UPDATES_KEY } = process.env;
  if (!UPDATES_KEY) throw new Error('UPDATES_KEY is missing: the path of the signing key');
  const certificate = new X509Certificate(readFileSync(join(root, settings.UPDATES_CERTIFICATE)));
  const content = readFileSync(UPDATES_KEY);
  if (certificate.checkPrivateKey(createPrivateKey(content))) return content;
  throw new Error(`${UPDATES_KEY} is not the key of ${settings.UPDATES_CERTIFICATE}`);
}

/** The updates are public, and source maps contain the app’s source code. */
function removeSourceMaps() {
  for (const file of readdirSync(output, { recursive: true, encoding: 'utf8' })) {
    if (file.endsWith('.map')) rmSync(join(output, file));
  }
}
