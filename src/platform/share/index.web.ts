import { clipboard } from '#/platform/clipboard';

import type { SharedPage, ShareResult } from './types';

export type { ShareResult } from './types';

export async function sharePage({ title, link }: SharedPage): Promise<ShareResult> {
  try {
    if (navigator.share) {
      await navigator.share({ title, url: link });
      return 'shared';
    }
  } catch (error) {
    if (error instanceof DOMException && error.name === 'AbortError') return 'dismissed';
  }
  await clipboard.write(link);
  return 'copied';
}
