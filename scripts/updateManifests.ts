import { createHash, randomUUID, sign } from 'node:crypto';
import { readFileSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';

import type { ExpoConfig } from 'expo/config';

interface ExportMetadata {
  fileMetadata: Record<string, { bundle: string; assets: { path: string; ext: string }[] }>;
}

/** Writes the update manifest of each platform, and its signature, to the folder of an export. */
export function writeManifests(folder: string, app: ExpoConfig, key?: Buffer) {
  const { version, updates } = app;

  /** Apps cache the asset by its key, and reject it if the hash doesn’t match. */
  function describeAsset(path: string, contentType: string) {
    const hash = createHash('sha256').update(readFileSync(join(folder, path)));
    const url = `${updates?.url}/${version}/${path}`;
    return { key: basename(path), contentType, url, hash: hash.digest('base64url') };
  }

  const { fileMetadata }: ExportMetadata = JSON.parse(
    readFileSync(join(folder, 'metadata.json'), 'utf8'),
  );
  for (const [platform, { bundle, assets }] of Object.entries(fileMetadata)) {
    const manifest = JSON.stringify({
      id: randomUUID(),
      createdAt: new Date().toISOString(),
      runtimeVersion: version,
      launchAsset: describeAsset(bundle, 'application/javascript'),
      assets: assets.map(({ path, ext }) => ({
        ...describeAsset(path, 'application/octet-stream'),
        fileExtension: `.${ext}`,
      })),
      metadata: {},
      // The bundle reads its build settings from here.
      extra: { expoClient: app },
    });
    writeFileSync(join(folder, `${platform}.json`), manifest);
    if (key) writeFileSync(join(folder, `${platform}.signature`), createSignature(manifest, key));
  }
}

/** The value of the header `expo-signature`. */
const createSignature = (manifest: string, key: Buffer) =>
  `sig="${sign('RSA-SHA256', Buffer.from(manifest), key).toString('base64')}", keyid="main"`;
