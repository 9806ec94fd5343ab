/** Where a widget of a content page leads; a split banner has a second link of its own. */
export interface WidgetTarget {
  targetLink?: string | null;
  targetLinkNew?: string | null;
  targetLink2?: string | null;
}

export const getWidgetTargetLink = (widget: WidgetTarget | null | undefined) =>
  widget?.targetLinkNew || widget?.targetLink;

export const chooseWidgetLinkFromMultiple = (
  widget: WidgetTarget | null | undefined,
  hasTwoLinks = false,
  isFirstArea = false,
) => (hasTwoLinks && !isFirstArea ? widget?.targetLink2 : getWidgetTargetLink(widget));

/** Media addresses are delivered without their scheme, unless it is plain http. */
export const prependHttpsIfNotExists = (link?: string | null) =>
  /^https?:/.test(link ?? '') ? `${link}` : `https:${link ?? ''}`;

/** The product that a link to a list asks to show first. */
export function getPromoSku({ link }: { link?: string | null }): string | null {
  const query = link?.split('#')[0]?.split('?')[1];
  return new URLSearchParams(query).get('promoSku');
}
