/*
 * Hands out published updates from a folder on disk. An app first asks for the manifest of its
 * runtime version and platform, then fetches files by path. Both routes read through one helper
 * that turns a failed read into undefined, which becomes a 204 for the manifest and a 404 for a
 * file.
 */
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';

import { restService } from '../http/rest';

/** The output of `npm run publish-update`. */
const folder = join(__dirname, '../../updates');

/**
 * Any read error counts as "not there", including a path that names a folder, so callers check for
 * undefined and need no try block.
 */
const readUpdateFile = (...path: string[]) =>
  readFile(join(folder, ...path)).catch(() => undefined);

/** Serves over-the-air updates to installed apps. */
export const updatesService = restService('updates', '/updates', {
  'GET /': async ({ request }) => {
    const version = request.headers.get('expo-runtime-version') ?? '';
    const platform = request.headers.get('expo-platform') ?? '';
    // Both headers become parts of a file path, so they must match in full: "1.2.0" with "ios"
    // reads 1.2.0/ios.json, while "1.2.0-beta" or "web" reads nothing.
    const isRelease = /^[\d.]+$/.test(version) && /^(ios|android)$/.test(platform);
    const manifest = isRelease ? await readUpdateFile(version, `${platform}.json`) : undefined;
    // The signature is stored beside the manifest and is looked up only when there is one. If it
    // can't be read, the manifest is sent without the signature header.
    const signature = manifest && (await readUpdateFile(version, `${platform}.signature`));
    // A 204 response must not have a body, and the constructor throws if it gets one. The
    // undefined manifest keeps the body empty in that case.
    return new Response(manifest && new Uint8Array(manifest), {
      status: manifest ? 200 : 204,
      headers: {
        'content-type': 'application/expo+json',
        'cache-control': 'no-cache',
        'expo-protocol-version': '1',
        'expo-sfv-version': '0',
        ...(signature && { 'expo-signature': signature.toString() }),
      },
    });
  },

  'GET /:path{.+}': async ({ params }) => {
    const path = params.path ?? '';
    // Two dots in a row anywhere in the path give a 404, even within a file name such as "a..b".
    const file = path.includes('..') ? undefined : await readUpdateFile(path);
    return new Response(file && new Uint8Array(file), { status: file ? 200 : 404 });
  },
});
