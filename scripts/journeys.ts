import { spawnSync } from 'node:child_process';

import { browserPath } from './browser';
import { buildApp } from './build';

const CHROMIUM = browserPath();
buildApp();

const { status } = spawnSync('npx', ['playwright', 'test', '-c', 'e2e', ...process.argv.slice(2)], {
  stdio: 'inherit',
  env: { ...process.env, CHROMIUM },
});
process.exit(status ?? 1);
