import { useEffect, useEffectEvent } from 'react';

import { type EventName, reportScreen } from '#/core/analytics';
import {
  EVENT_NAME_SCREEN_VIEW,
  EVENT_NAME_SCREEN_VIEW_COMPLETE,
  EVENT_NAME_SCREEN_VIEW_ERROR,
} from '#/core/constants/events';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { useInternetReachable } from '#/core/device';
import type { ContentPage } from '#/core/records/content';
import { logError } from '#/core/report';
import { useParams } from '#/core/routes';
import type { PageState } from '#/core/store/landing';

/** Reports that a page was opened, and whether it loaded. */
export function usePageAnalytics({ page, errorMessage, isLoading }: PageState) {
  const isOffline = useInternetReachable().isInternetReachable === false;
  const { via, is_deferred_deeplink = false } = useParams<'LandingPage'>();
  const reportView = useEffectEvent(() =>
    report(EVENT_NAME_SCREEN_VIEW, {
      page_name: page?.pageName,
      previous_screen: '',
      is_deferred_deeplink,
      via,
    }),
  );
  // Events are lost while offline.
  useEffect(() => {
    if (!isOffline) reportView();
  }, [isOffline]);

  useEffect(() => {
    if (page) report(EVENT_NAME_SCREEN_VIEW_COMPLETE, getPageStats(page));
  }, [page]);

  useEffect(() => {
    if (!errorMessage || isLoading) return;
    logError(new Error('HOME PAGE FAILED TO LOAD'));
    report(EVENT_NAME_SCREEN_VIEW_ERROR, { error: errorMessage });
  }, [errorMessage, isLoading]);
}

/** Landing pages are also reported as the home screen. */
const report = (eventName: EventName, params: object) =>
  reportScreen(eventName, SCREEN_NAME_HOME, params);

export function getPageStats({ pageName, selectRows }: ContentPage) {
  const rows = selectRows ?? [];
  const count = (rowType: string) => rows.filter(({ type }) => type === rowType).length;
  return {
    page_name: pageName,
    promotional_page_name: '',
    number_of_rows: rows.length,
    number_of_product_carsousel: count('ProductCarousel'),
    number_of_banner_carousel: count('BannerCarousel'),
    number_of_image_grids: count('ImageGrid'),
    number_of_image_scroller: count('ImageScroller'),
  };
}
