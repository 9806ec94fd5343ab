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

/** Tells analytics that a page was opened, and what became of it. */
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
  // What is reported offline reaches nobody.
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

/** Landing pages go by the name of the home screen too. */
const report = (eventName: EventName, more: object) =>
  reportScreen(eventName, SCREEN_NAME_HOME, more);

export function getPageStats({ pageName, selectRows }: ContentPage) {
  const rows = selectRows ?? [];
  const count = (wanted: string) => rows.filter(({ type }) => type === wanted).length;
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
