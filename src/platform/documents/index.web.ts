import { browser } from '#/platform/browser';

import { toPdfFileName } from './fileName';
import type { OpenDocument } from './types';

export const openDocument: OpenDocument = async ({ url, name }) => {
  const response = await fetch(url).catch((error) => {
    if (!navigator.onLine) throw error;
  });
  if (!response) {
    // The host may not allow requests from other sites.
    void browser.open(url);
    return 'shown';
  }
  if (!response.ok) throw new Error(`The download failed with status ${response.status}`);
  const link = document.createElement('a');
  link.href = URL.createObjectURL(await response.blob());
  link.download = toPdfFileName(name);
  link.click();
  // The download starts asynchronously.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
  return 'downloaded';
};
