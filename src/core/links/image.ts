/** Media addresses are delivered without their scheme, unless it is plain http. */
export const prependHttpsIfNotExists = (link?: string | null) =>
  /^https?:/.test(link ?? '') ? `${link}` : `https:${link ?? ''}`;

/** Of a product's pictures, the first that has an address. */
export const findFirstImage = (pictures: { value?: string | null }[] | null | undefined) =>
  pictures?.find(({ value }) => value)?.value;

/** A product's picture, as wide as it is wanted in pixels. */
export const getImageUrl = (value: string | null | undefined, width: number) =>
  value ? `${prependHttpsIfNotExists(value)}?width=${width}` : undefined;

/** The same for the pictures of a product's page, whose addresses have a `/pub` too many. */
export function getProductImageUrl(value: string | null | undefined, width?: number) {
  const address = value?.replace('/pub', '');
  if (!address) return undefined;
  return width ? getImageUrl(address, width) : prependHttpsIfNotExists(address);
}
