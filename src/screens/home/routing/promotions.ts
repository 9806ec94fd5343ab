import { Analytics_Events } from '#/core/analytics';
import { SCREEN_NAME_CATEGORY } from '#/core/constants/screens';
import type { PageWidget } from '#/core/records/content';
import { store } from '#/core/store';
import { setPromotionClicks, setPromotionsImpressionsIdArr } from '#/core/store/analytic';

import type { RowProps } from '../contentTypes';

export interface PlacedWidget extends Pick<RowProps, 'rowIndex' | 'screenName'> {
  widget: PageWidget;
  /** Its place in the row, from 0. */
  widgetIndex: number;
}

/** Reports the first press on a promotion in this run, wherever it stands. */
export function reportPromotionClick(placed: PlacedWidget) {
  const id = promotionIdOf(placed);
  const { promotionClicks } = store.getState().analytic;
  if (!id || promotionClicks.includes(id)) return;
  store.dispatch(setPromotionClicks([...promotionClicks, id]));
  Analytics_Events({
    eventName: 'Promotion_Clicks',
    params: {
      ...promotionOf(placed, id),
      creative_name: placed.widget.creativeNameForTracking,
      location_id: placed.screenName,
    },
  });
}

/**
 * Reports that a promotion came into view, once in this run. Its row may hold it ready while the
 * row itself is out of view: that does not count yet. Categories have no promotions.
 */
export function reportPromotionInView(placed: PlacedWidget) {
  const id = promotionIdOf(placed);
  const { currentViewableRowsIndexes, promotionsImpressionsIdArr } = store.getState().analytic;
  const isInView =
    placed.screenName !== SCREEN_NAME_CATEGORY &&
    currentViewableRowsIndexes.includes(placed.rowIndex);
  if (!id || !isInView || promotionsImpressionsIdArr.includes(id)) return;
  store.dispatch(setPromotionsImpressionsIdArr([id]));
  Analytics_Events({ eventName: 'Promotions_Impressions', params: promotionOf(placed, id) });
}

const promotionIdOf = ({ widget }: PlacedWidget) => widget.mobile_media?.sys?.id;

const promotionOf = ({ widget, rowIndex, widgetIndex }: PlacedWidget, id: string) => ({
  promotion_id: id,
  promotion_name: widget.widgetName,
  creative_name: widget.widgetName,
  creative_slot: `slot${rowIndex}_${widgetIndex}`,
});
