import type { WidgetTarget } from '#/core/records/content';

export const getWidgetTargetLink = (widget: WidgetTarget | null | undefined) =>
  widget?.targetLinkNew || widget?.targetLink;

/** A split banner has a second link of its own. */
export const chooseWidgetLinkFromMultiple = (
  widget: WidgetTarget | null | undefined,
  hasTwoLinks = false,
  isFirstArea = false,
) => (hasTwoLinks && !isFirstArea ? widget?.targetLink2 : getWidgetTargetLink(widget));
