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

/** Builds the web app for the local backend or a release. Skipped if the sources haven’t changed. */
export function buildApp(folder = root, { isRelease = false } = {}) {
  const env = { ...process.env, LOCAL_SHOP: isRelease ? '' : '1' };
  const dist = join(folder, 'dist');
  const hashFile = join(dist, '.sources');
  const sourcesHash = `${env.LOCAL_SHOP}${hashSources(folder)}`;
  if (existsSync(hashFile) && readFileSync(hashFile, 'utf8') === sourcesHash) return;

  console.log('Building the app …');
  const output = join(folder, `.expo/dist-${process.pid}`);
  execFileSync('npx', ['expo', 'export', '-p', 'web', '--output-dir', output], {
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
  deferSharedScript(join(output, 'index.html'));
  compileEagerly(output);
  for (const [name, file] of Object.entries(packageAssets)) copyFileSync(file, join(output, name));
  compress(output);
  writeFileSync(join(output, '.sources'), sourcesHash);
  rmSync(dist, { recursive: true, force: true });
  renameSync(output, dist);
}

/** Files that packages load by URL at runtime: the map’s web worker and the barcode reader. */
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

function hashSources(folder: string): string {
  const hash = createHash('sha256');
  const files = inputs.flatMap((name) => listFiles(join(folder, name)));
  for (const file of files) hash.update(file).update(readFileSync(file));
  for (const name of Object.keys(settings)) hash.update(`${name}=${process.env[name]}`);
  return hash.digest('hex');
}

function listFiles(path: string): string[] {
  if (!existsSync(path)) return [];
  if (/\.\w+$/.test(path)) return [path];
  return readdirSync(path, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile() && !/\.test\.|^generated/.test(entry.name))
    .map((entry) => join(entry.parentPath, entry.name))
    .toSorted();
}

/** Loads the chunk that several screens share after the first paint, because it would delay the splash video. */
function deferSharedScript(page: string) {
  const html = readFileSync(page, 'utf8');
  // Browsers ignore scripts of an unknown type. `runDeferredScripts` loads them.
  writeFileSync(page, html.replace(/<script (?=src="[^"]*__common)/, '<script type="deferred" '));
}

/**
 * Adds a comment that makes Chromium compile all functions in the background while loading, instead of
 * one by one when they’re called. Only worthwhile for chunks that almost every visit needs.
 */
function compileEagerly(output: string) {
  const folder = join(output, '_expo/static/js/web');
  const html = readFileSync(join(output, 'index.html'), 'utf8');
  for (const name of readdirSync(folder)) {
    if (!html.includes(name) && !/^(Shop|ProductScreen)-.*\.js$/.test(name)) continue;
    const file = join(folder, name);
    writeFileSync(file, `//# allFunctionsCalledOnLoad\n${readFileSync(file, 'utf8')}`);
  }
}

/** Adds a `.br` file next to each text file, so that the server doesn’t compress every response. */
function compress(folder: string) {
  const quality = { [constants.BROTLI_PARAM_QUALITY]: 9 };
  for (const entry of readdirSync(folder, { recursive: true, withFileTypes: true })) {
    if (!entry.isFile() || !/\.(js|html|css|json|svg|ttf|otf|wasm)$/.test(entry.name)) continue;
    const file = join(entry.parentPath, entry.name);
    writeFileSync(`${file}.br`, brotliCompressSync(readFileSync(file), { params: quality }));
  }
}
