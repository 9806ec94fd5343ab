import { PixelRatio } from 'react-native';

import { prependHttpsIfNotExists } from '#/core/links';
import type { PageWidget } from '#/core/records/content';

/** The image at the displayed size, and its aspect ratio to reserve the space while it loads. */
export function getWidgetImage(widget: PageWidget, width: number) {
  const url = getImageFile(widget)?.url;
  const size = getWidgetImageSize(widget);
  return {
    source: url && `${prependHttpsIfNotExists(url)}?w=${toPixelWidth(width)}`,
    aspectRatio: size.width / size.height || 1,
  };
}

/** In pixels, or 0 if the CMS has no size. */
export function getWidgetImageSize(widget: PageWidget) {
  const { width = 0, height = 0 } = getImageFile(widget)?.details?.image ?? {};
  return { width, height };
}

/** Prefers the image for phones. */
const getImageFile = ({ mobile_media, media }: PageWidget) =>
  [mobile_media, media].map((asset) => asset?.fields?.file).find((file) => file?.url);

/** Rounds up to hundreds, so that phones of similar size share cached images. */
const toPixelWidth = (width: number) => Math.ceil((width * PixelRatio.get()) / 100) * 100;

/** Accessibility label. */
export const getWidgetLabel = ({ title, creativeNameForTracking, widgetName }: PageWidget) =>
  title || creativeNameForTracking || widgetName || '';
