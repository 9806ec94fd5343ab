import { execFileSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import {
  copyFileSync,
  existsSync,
  readFileSync,
  readdirSync,
  renameSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';
import { brotliCompressSync, constants } from 'node:zlib';

import settings from '../settings.json';

const root = join(__dirname, '..');

/**
 * Builds an app for the browser, unless it was built from the same sources already: one for the local
 * shop, or one with the settings of a release.
 */
export function buildApp(folder = root, { isRelease = false } = {}) {
  const env = { ...process.env, LOCAL_SHOP: isRelease ? '' : '1' };
  const dist = join(folder, 'dist');
  const stamp = join(dist, '.sources');
  const sources = `${env.LOCAL_SHOP}${hashOfSources(folder)}`;
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === sources) return;

  console.log('Building the app …');
  const fresh = join(folder, `.expo/dist-${process.pid}`);
  execFileSync('npx', ['expo', 'export', '-p', 'web', '--output-dir', fresh], {
    cwd: folder,
    stdio: ['ignore', 'ignore', 'inherit'],
    env: {
      ...env,
      CI: '1',
      EXPO_OFFLINE: '1',
      EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1',
      EXPO_UNSTABLE_TREE_SHAKING: '1',
    },
  });
  showFilmFirst(join(fresh, 'index.html'));
  compileAhead(join(fresh, '_expo/static/js/web'));
  for (const [name, file] of Object.entries(packageAssets)) copyFileSync(file, join(fresh, name));
  compress(fresh);
  writeFileSync(join(fresh, '.sources'), sources);
  rmSync(dist, { recursive: true, force: true });
  renameSync(fresh, dist);
}

/** What must come from files of their own: the script that draws maps, the reader of product codes. */
export const packageAssets = {
  'map-worker.js': require.resolve('maplibre-gl/dist/maplibre-gl-worker.mjs'),
  'code-reader.wasm': require.resolve('zxing-wasm/reader/zxing_reader.wasm'),
};

const inputs = [
  'src',
  'public',
  'index.ts',
  'index.tsx',
  'app.config.ts',
  'settings.json',
  'settings.release.json',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
];

function hashOfSources(folder: string): string {
  const hash = createHash('sha256');
  const files = inputs.flatMap((name) => filesIn(join(folder, name)));
  for (const file of files) hash.update(file).update(readFileSync(file));
  for (const name of Object.keys(settings)) hash.update(`${name}=${process.env[name]}`);
  return hash.digest('hex');
}

function filesIn(path: string): string[] {
  if (!existsSync(path)) return [];
  if (/\.\w+$/.test(path)) return [path];
  return readdirSync(path, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile() && !/\.test\.|^generated/.test(entry.name))
    .map((entry) => join(entry.parentPath, entry.name))
    .toSorted();
}

/** What several screens share is fetched at once, and runs when the app asks for it: after the film. */
function showFilmFirst(page: string) {
  const html = readFileSync(page, 'utf8');
  const shared = /<script src="([^"]*__common[^"]*)"[^>]*><\/script>/;
  writeFileSync(page, html.replace(shared, '<link rel="preload" as="script" href="$1" />'));
}

/**
 * Browsers compile a function when it is first called. What nearly every shopper opens may ask for it
 * while it is loaded, under the film.
 */
function compileAhead(folder: string) {
  for (const name of readdirSync(folder)) {
    if (!/^(Shop|ProductScreen)-.*\.js$/.test(name)) continue;
    const file = join(folder, name);
    writeFileSync(file, `//# allFunctionsCalledOnLoad\n${readFileSync(file, 'utf8')}`);
  }
}

/** Once here instead of at every request. */
function compress(folder: string) {
  const quality = { [constants.BROTLI_PARAM_QUALITY]: 9 };
  for (const entry of readdirSync(folder, { recursive: true, withFileTypes: true })) {
    if (!entry.isFile() || !/\.(js|html|css|json|svg|ttf|otf|wasm)$/.test(entry.name)) continue;
    const file = join(entry.parentPath, entry.name);
    writeFileSync(`${file}.br`, brotliCompressSync(readFileSync(file), { params: quality }));
  }
}
