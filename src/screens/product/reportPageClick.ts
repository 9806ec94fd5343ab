import { Analytics_Events } from '#/core/analytics';
import { EVENT_NAME_CUSTOM_CLICK } from '#/core/constants/events';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import type { ProductDetail } from '#/core/records/catalogue';

/** Reports a click without an event of its own. `cta` is the name of the button. */
export function reportPageClick(cta: string, product: ProductDetail, extraParams?: object) {
  const { categoryLevel1, categoryLevel2, categoryLevel3 } = product;
  Analytics_Events({
    eventName: EVENT_NAME_CUSTOM_CLICK,
    params: {
      cta,
      screen_name: SCREEN_NAME_PDP,
      categoryLevel1,
      categoryLevel2,
      categoryLevel3,
      ...extraParams,
    },
  });
}
