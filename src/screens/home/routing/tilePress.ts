import { getWidgetTargetLink, openUrl } from '#/core/links';
import type { PageWidget } from '#/core/records/content';

import type { RowProps } from '../contentTypes';
import { toTargetMode, openTarget } from './targets';
import { saveNavigationTrail } from './trail';

interface TilePress extends Pick<RowProps, 'rowData' | 'screenName'> {
  widget: PageWidget;
}

/** Opens the target of a tile in an image scroller. */
export function generalBannerPressHandler({ widget, rowData, screenName }: TilePress) {
  const link = getWidgetTargetLink(widget);
  if (widget.targetType === 'external') return void openUrl(link ?? '');

  const mode = toTargetMode(widget.targetMode);
  saveNavigationTrail({ widget, rowData, screenName, mode });
  openTarget(mode, { link, title: widget.title, screenName });
}
