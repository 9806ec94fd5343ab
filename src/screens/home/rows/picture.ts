import { PixelRatio } from 'react-native';

import { prependHttpsIfNotExists } from '#/core/links';
import type { PageWidget } from '#/core/records/content';

/** A widget's picture, asked for at the size at which it shows. Its shape is known before it comes. */
export function pictureOf({ mobile_media, media }: PageWidget, width: number) {
  const file = [mobile_media, media].map((asset) => asset?.fields?.file).find((each) => each?.url);
  const { width: across = 0, height: down = 0 } = file?.details?.image ?? {};
  return {
    source: file && `${prependHttpsIfNotExists(file.url)}?w=${pixelsFor(width)}`,
    aspectRatio: across / down || 1,
  };
}

/** In whole hundreds: phones of nearly the same size share the pictures that are ready. */
const pixelsFor = (width: number) => Math.ceil((width * PixelRatio.get()) / 100) * 100;

/** What a widget is called for those who do not see it. */
export const labelOf = ({ title, creativeNameForTracking, widgetName }: PageWidget) =>
  title || creativeNameForTracking || widgetName || '';
