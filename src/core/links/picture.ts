import { prependHttpsIfNotExists } from './widget';

/** A product's picture, as wide as it is wanted in pixels. */
export const pictureAddress = (value: string | null | undefined, width: number) =>
  value ? `${prependHttpsIfNotExists(value)}?width=${width}` : undefined;
