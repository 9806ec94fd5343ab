import { Analytics_Events } from '#/core/analytics';
import { EVENT_NAME_CUSTOM_CLICK } from '#/core/constants/events';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import type { ProductDetail } from '#/core/records/catalogue';

/** Tells of a press on the page that has no event of its own; `cta` names what was pressed. */
export function reportPageClick(cta: string, product: ProductDetail, more?: object) {
  const { categoryLevel1, categoryLevel2, categoryLevel3 } = product;
  Analytics_Events({
    eventName: EVENT_NAME_CUSTOM_CLICK,
    params: {
      cta,
      screen_name: SCREEN_NAME_PDP,
      categoryLevel1,
      categoryLevel2,
      categoryLevel3,
      ...more,
    },
  });
}
