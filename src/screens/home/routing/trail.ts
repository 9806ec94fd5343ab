import { createAndStoreTrackData } from '#/core/analytics';
import type { PageRow, PageWidget } from '#/core/records/content';

import type { ContentScreen } from '../contentTypes';
import type { TargetMode } from './targets';

interface Way {
  widget: PageWidget;
  rowData: PageRow;
  screenName: ContentScreen;
  mode: TargetMode;
}

/** Remembers which widget led to a list or a product; other pages leave the latest way as it is. */
export function saveNavigationTrail({ widget, rowData, screenName, mode }: Way) {
  if (mode !== 'PLP' && mode !== 'PDP') return;
  createAndStoreTrackData({
    source: trailSources[screenName],
    source_name: widget.widgetName,
    source_type: rowData.type,
    target: mode,
    target_name: widget.targetMode === 'PLP' ? widget.targetLink : undefined,
  });
}

/** What the cart service calls the screens. */
export const trailSources: Record<ContentScreen, string> = {
  'Home Screen': 'home',
  'Category Screen': 'category',
  LandingPage: 'landing',
};
