import { toPdfFileName } from './fileName';
import type { OpenDocument } from './types';

export const openDocument: OpenDocument = async ({ address, name }) => {
  const answer = await fetch(address);
  if (!answer.ok) throw new Error(`The document answered ${answer.status}`);
  const link = document.createElement('a');
  link.href = URL.createObjectURL(await answer.blob());
  link.download = toPdfFileName(name);
  link.click();
  // Browsers read it a moment later.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
  return 'downloaded';
};
