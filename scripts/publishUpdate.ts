/**
 * Makes the scripts of today an update for installed apps: `updates/` then has all that a server hands
 * out to them. It wants the settings that those apps were built with.
 */
import { execFileSync } from 'node:child_process';
import { rmSync } from 'node:fs';
import { join } from 'node:path';

import { getConfig } from 'expo/config';

import { writeManifests } from './updateManifests';

const root = join(__dirname, '..');
const { exp: app } = getConfig(root, { isPublicConfig: true });
const folder = join(root, 'updates', app.version ?? '');

rmSync(folder, { recursive: true, force: true });
execFileSync('npx', ['expo', 'export', '-p', 'ios', '-p', 'android', '--output-dir', folder], {
  cwd: root,
  stdio: 'inherit',
});
writeManifests(folder, app);
