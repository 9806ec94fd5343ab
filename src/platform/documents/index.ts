import { Platform } from 'react-native';

import { withOverlaysHidden } from '#/platform/overlay';

import { toPdfFileName } from './fileName';
import type { OpenDocument } from './types';

export const openDocument: OpenDocument = async ({ url, name }) => {
  const { default: files } = await import('react-native-blob-util');
  const title = toPdfFileName(name);
  if (Platform.OS === 'android') {
    const addAndroidDownloads = {
      useDownloadManager: true,
      storeInDownloads: true,
      notification: true,
      title,
      mime: 'application/pdf',
    };
    await files.config({ addAndroidDownloads }).fetch('GET', url);
    return 'downloaded';
  }
  const path = `${files.fs.dirs.CacheDir}/${title}`;
  const { status } = (await files.config({ path }).fetch('GET', url)).info();
  if (status !== 200) throw new Error(`The download failed with status ${status}`);
  await withOverlaysHidden(async () => files.ios.presentPreview(path));
  return 'shown';
};
