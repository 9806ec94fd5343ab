import { Analytics_Events, eventTokens } from '#/core/analytics';
import { EVENT_NAME_CUSTOM_CLICK } from '#/core/constants/events';
import { store } from '#/core/store';

/** Tells analytics of a press on something that stands around the rows of a page. */
export function reportClick(cta: string, more?: object) {
  const { country, language } = store.getState().auth;
  Analytics_Events({
    eventName: EVENT_NAME_CUSTOM_CLICK,
    params: { country, language, cta, ...more },
    EventToken: eventTokens.click,
  });
}
