import { createHash, randomUUID, sign } from 'node:crypto';
import { readFileSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';

import type { ExpoConfig } from 'expo/config';

interface Exported {
  fileMetadata: Record<string, { bundle: string; assets: { path: string; ext: string }[] }>;
}

/**
 * Writes beside exported scripts what phones are told of them: one file for each platform, and its
 * signature.
 */
export function writeManifests(folder: string, app: ExpoConfig, key?: Buffer) {
  const { version, updates } = app;

  /** Phones find a file by its key, and take it only with this hash. */
  function describe(path: string, contentType: string) {
    const hash = createHash('sha256').update(readFileSync(join(folder, path)));
    const url = `${updates?.url}/${version}/${path}`;
    return { key: basename(path), contentType, url, hash: hash.digest('base64url') };
  }

  const { fileMetadata }: Exported = JSON.parse(
    readFileSync(join(folder, 'metadata.json'), 'utf8'),
  );
  for (const [platform, { bundle, assets }] of Object.entries(fileMetadata)) {
    const manifest = JSON.stringify({
      id: randomUUID(),
      createdAt: new Date().toISOString(),
      runtimeVersion: version,
      launchAsset: describe(bundle, 'application/javascript'),
      assets: assets.map(({ path, ext }) => ({
        ...describe(path, 'application/octet-stream'),
        fileExtension: `.${ext}`,
      })),
      metadata: {},
      // The script reads its settings from here.
      extra: { expoClient: app },
    });
    writeFileSync(join(folder, `${platform}.json`), manifest);
    if (key) writeFileSync(join(folder, `${platform}.signature`), signatureOf(manifest, key));
  }
}

/** As phones read it from the header `expo-signature`. */
const signatureOf = (manifest: string, key: Buffer) =>
  `sig="${sign('RSA-SHA256', Buffer.from(manifest), key).toString('base64')}", keyid="main"`;
