import type { WidgetTarget } from '#/core/records/content';

export const getWidgetTargetLink = (widget: WidgetTarget | null | undefined) =>
  widget?.targetLinkNew || widget?.targetLink;

/** Split banners have a second link. */
export const chooseWidgetLinkFromMultiple = (
  widget: WidgetTarget | null | undefined,
  hasTwoLinks = false,
  isFirstArea = false,
) => (hasTwoLinks && !isFirstArea ? widget?.targetLink2 : getWidgetTargetLink(widget));
