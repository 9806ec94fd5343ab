import { toPdfFileName } from './fileName';
import type { OpenDocument } from './types';

export const openDocument: OpenDocument = async ({ url, name }) => {
  const response = await fetch(url);
  if (!response.ok) throw new Error(`The download failed with status ${response.status}`);
  const link = document.createElement('a');
  link.href = URL.createObjectURL(await response.blob());
  link.download = toPdfFileName(name);
  link.click();
  // The download starts asynchronously.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
  return 'downloaded';
};
