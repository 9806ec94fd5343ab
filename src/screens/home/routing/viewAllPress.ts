import { openUrl } from '#/core/links';
import type { ViewAllButton } from '#/core/records/content';

import type { ContentScreen } from '../contentTypes';
import { toTargetMode, openTarget } from './targets';

export function onPressViewAllHandler(button: ViewAllButton, screenName: ContentScreen) {
  const { buttonUrl: link = '', buttonTargetType, buttonTargetMode, title } = button;
  if (buttonTargetType === 'External') void openUrl(link);
  else openTarget(toTargetMode(buttonTargetMode), { link, title, screenName });
}
