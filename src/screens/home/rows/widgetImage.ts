import { PixelRatio } from 'react-native';

import { prependHttpsIfNotExists } from '#/core/links';
import type { PageWidget } from '#/core/records/content';

/** A widget's picture, asked for at the size at which it shows. Its shape is known before it comes. */
export function getWidgetImage(widget: PageWidget, width: number) {
  const url = fileOf(widget)?.url;
  const size = getWidgetImageSize(widget);
  return {
    source: url && `${prependHttpsIfNotExists(url)}?w=${pixelsFor(width)}`,
    aspectRatio: size.width / size.height || 1,
  };
}

/** In pixels, or 0 where its record tells none. */
export function getWidgetImageSize(widget: PageWidget) {
  const { width = 0, height = 0 } = fileOf(widget)?.details?.image ?? {};
  return { width, height };
}

/** The picture for phones, or else the one for wide screens. */
const fileOf = ({ mobile_media, media }: PageWidget) =>
  [mobile_media, media].map((asset) => asset?.fields?.file).find((file) => file?.url);

/** In whole hundreds: phones of nearly the same size share the pictures that are ready. */
const pixelsFor = (width: number) => Math.ceil((width * PixelRatio.get()) / 100) * 100;

/** What a widget is called for those who do not see it. */
export const getWidgetLabel = ({ title, creativeNameForTracking, widgetName }: PageWidget) =>
  title || creativeNameForTracking || widgetName || '';
