import { Analytics_Events } from '#/core/analytics';
import { PDP_CLICK_AND_COLLECT_STRIP } from '#/core/constants/componentKeys';
import { EVENT_NAME_CUSTOM_CLICK } from '#/core/constants/events';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { replaceVariables } from '#/core/format';
import { openPage } from '#/core/links';
import type { ProductDetail } from '#/core/records/catalogue';
import { readTexts } from '#/core/settings';
import { store } from '#/core/store';

const defaults = { links: {} as Record<string, { onPress?: string; trackId?: string }> };

/** Explains how an order is collected from a store. */
export async function onClickAndCollectPress(product: ProductDetail) {
  const { country, language } = store.getState().auth;
  const { links } = readTexts(SCREEN_NAME_PDP, PDP_CLICK_AND_COLLECT_STRIP, defaults);
  const { onPress, trackId } = links[country] ?? {};
  if (!onPress || !(await openPage(replaceVariables(onPress, { country, language })))) return;

  const { categoryLevel1, categoryLevel2, categoryLevel3 } = product;
  Analytics_Events({
    eventName: EVENT_NAME_CUSTOM_CLICK,
    params: {
      cta: 'click_and_collection',
      screen_name: SCREEN_NAME_PDP,
      trackId,
      categoryLevel1,
      categoryLevel2,
      categoryLevel3,
    },
  });
}
