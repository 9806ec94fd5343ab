import { useEffect, useEffectEvent } from 'react';

import { type EventName, reportScreen } from '#/core/analytics';
import { EVENT_NAME_SCREEN_VIEW, EVENT_NAME_SCREEN_VIEW_COMPLETE } from '#/core/constants/events';
import { useInternetReachable } from '#/core/device';
import type { ContentPage } from '#/core/records/content';
import { useParams } from '#/core/routes';

/** Reports that the categories were opened, and when they have loaded. */
export function useCategoriesAnalytics(page?: ContentPage) {
  const isOffline = useInternetReachable().isInternetReachable === false;
  const { via, is_deferred_deeplink = false, previous_screen } = useParams<'LandingPage'>();

  const reportView = useEffectEvent(() => {
    const page_name = page?.pageName;
    report(EVENT_NAME_SCREEN_VIEW, { page_name, via, is_deferred_deeplink, previous_screen });
  });
  useEffect(() => {
    if (!isOffline) reportView();
  }, [isOffline]);

  useEffect(() => {
    if (!page) return;
    report(EVENT_NAME_SCREEN_VIEW_COMPLETE, {
      page_name: page.pageName,
      promotional_page_name: '',
      number_of_tabs: page.selectTabs?.length,
      number_of_rows: page.selectRows?.length,
      number_of_image_grids: page.selectRows?.filter(({ type }) => type === 'ImageGrid').length,
    });
  }, [page]);
}

const report = (eventName: EventName, params: object) =>
  reportScreen(eventName, 'Categories', params);
