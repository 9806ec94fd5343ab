import { spawnSync } from 'node:child_process';

import { getBrowserPath } from './browser';
import { buildApp } from './build';

const CHROMIUM = getBrowserPath();
buildApp();

const { status } = spawnSync('npx', ['playwright', 'test', '-c', 'e2e', ...process.argv.slice(2)], {
  stdio: 'inherit',
  env: { ...process.env, CHROMIUM },
});
process.exit(status ?? 1);
