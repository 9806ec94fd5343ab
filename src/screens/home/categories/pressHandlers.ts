import { Analytics_Events, createAndStoreTrackData } from '#/core/analytics';
import { EVENT_NAME_CUSTOM_CLICK } from '#/core/constants/events';
import { SCREEN_NAME_CATEGORY } from '#/core/constants/screens';
import { getWidgetTargetLink, openUrl } from '#/core/links';
import type { PageTab, PageWidget } from '#/core/records/content';
import { navigate, push } from '#/core/routes';
import { store } from '#/core/store';
import { handleNavigateToPlp } from '#/screens/catalogue/actions/openList';

import { toTargetMode, openTarget } from '../routing/targets';
import { trailSources } from '../routing/trail';

const source = trailSources[SCREEN_NAME_CATEGORY];

/** Stores the selected tab for attribution, and opens the link of a tab without content. */
export function handleTabPress(tab: PageTab) {
  const { title, extraData } = tab;
  const target = extraData?.independentLink ? openLink(getWidgetTargetLink(tab) ?? '', title) : {};
  createAndStoreTrackData({ source, source_name: title, ...target });

  const { country, language } = store.getState().auth;
  Analytics_Events({
    eventName: EVENT_NAME_CUSTOM_CLICK,
    params: {
      cta: 'category_tab',
      screen_name: SCREEN_NAME_CATEGORY,
      tab_name: title,
      country,
      language,
    },
  });
}

/** Opens a landing page, product or list, and returns it as the target for attribution. */
function openLink(link: string, title?: string) {
  const after = (marker: string) => link.split(marker)[1];
  const pageId = after('/landing/');
  if (pageId !== undefined) {
    push('LandingPage', { pageId, isLandingPage: true });
    return { target: 'LandingPage' };
  }
  const urlKey = after('/p/');
  if (urlKey !== undefined) {
    navigate('PDP', { urlKey, via: 'category page' });
    return { target: 'PDP', target_name: urlKey };
  }
  const plpCategoryId = after('/c/') ?? link;
  handleNavigateToPlp({ plpCategoryId, plpCategoryName: title });
  return { target: 'PLP', target_name: plpCategoryId };
}

export function handleTilePress(widget: PageWidget) {
  const { title, targetType, targetMode, targetLink } = widget;
  const link = getWidgetTargetLink(widget);
  if (targetType === 'external') return void openUrl(link ?? '');

  const mode = toTargetMode(targetMode);
  const target = mode === 'Landing Page' ? undefined : mode;
  createAndStoreTrackData({ source, source_name: title, target, target_name: targetLink });
  openTarget(mode, { link, title, screenName: SCREEN_NAME_CATEGORY });
}
