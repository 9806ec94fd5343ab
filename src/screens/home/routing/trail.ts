import { createAndStoreTrackData } from '#/core/analytics';
import type { PageRow, PageWidget } from '#/core/records/content';

import type { ContentScreen } from '../contentTypes';
import type { TargetMode } from './targets';

interface NavigationSource {
  widget: PageWidget;
  rowData: PageRow;
  screenName: ContentScreen;
  mode: TargetMode;
}

/** Stores which widget led to a list or product, for attribution. Other pages keep the last one. */
export function saveNavigationTrail({ widget, rowData, screenName, mode }: NavigationSource) {
  if (mode !== 'PLP' && mode !== 'PDP') return;
  createAndStoreTrackData({
    source: trailSources[screenName],
    source_name: widget.widgetName,
    source_type: rowData.type,
    target: mode,
    target_name: widget.targetMode === 'PLP' ? widget.targetLink : undefined,
  });
}

/** Screen names that the cart service expects. */
export const trailSources: Record<ContentScreen, string> = {
  'Home Screen': 'home',
  'Category Screen': 'category',
  LandingPage: 'landing',
};
