import { Platform, Share } from 'react-native';

import { withOverlaysHidden } from '#/platform/overlay';

import type { SharedPage, ShareResult } from './types';

export type { ShareResult } from './types';

/** Opens the system’s share sheet. */
export async function sharePage({ title, link }: SharedPage): Promise<ShareResult> {
  // Android ignores `url`.
  const message = Platform.OS === 'ios' ? title : link;
  const { action } = await withOverlaysHidden(() => Share.share({ message, url: link, title }));
  return action === Share.dismissedAction ? 'dismissed' : 'shared';
}
