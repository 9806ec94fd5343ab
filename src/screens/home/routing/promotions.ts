import { Analytics_Events } from '#/core/analytics';
import { SCREEN_NAME_CATEGORY } from '#/core/constants/screens';
import type { PageWidget } from '#/core/records/content';
import { store } from '#/core/store';
import { setPromotionClicks, setPromotionsImpressionsIdArr } from '#/core/store/analytic';

import type { RowProps } from '../contentTypes';

export interface PromotionWidget extends Pick<RowProps, 'rowIndex' | 'screenName'> {
  widget: PageWidget;
  /** Zero-based position in the row. */
  widgetIndex: number;
}

/** Reports the first click on a promotion per app session, wherever it’s placed. */
export function reportPromotionClick(promotion: PromotionWidget) {
  const id = getPromotionId(promotion);
  const { promotionClicks } = store.getState().analytic;
  if (!id || promotionClicks.includes(id)) return;
  store.dispatch(setPromotionClicks([...promotionClicks, id]));
  Analytics_Events({
    eventName: 'Promotion_Clicks',
    params: {
      ...getPromotionParams(promotion, id),
      creative_name: promotion.widget.creativeNameForTracking,
      location_id: promotion.screenName,
    },
  });
}

/**
 * Reports the first impression of a promotion per app session. Rows also report their items while
 * they’re off screen, so this checks the row’s visibility. Categories have no promotions.
 */
export function reportPromotionInView(promotion: PromotionWidget) {
  const id = getPromotionId(promotion);
  const { currentViewableRowsIndexes, promotionsImpressionsIdArr } = store.getState().analytic;
  const isInView =
    promotion.screenName !== SCREEN_NAME_CATEGORY &&
    currentViewableRowsIndexes.includes(promotion.rowIndex);
  if (!id || !isInView || promotionsImpressionsIdArr.includes(id)) return;
  store.dispatch(setPromotionsImpressionsIdArr([id]));
  Analytics_Events({
    eventName: 'Promotions_Impressions',
    params: getPromotionParams(promotion, id),
  });
}

const getPromotionId = ({ widget }: PromotionWidget) => widget.mobile_media?.sys?.id;

const getPromotionParams = ({ widget, rowIndex, widgetIndex }: PromotionWidget, id: string) => ({
  promotion_id: id,
  promotion_name: widget.widgetName,
  creative_name: widget.widgetName,
  creative_slot: `slot${rowIndex}_${widgetIndex}`,
});
