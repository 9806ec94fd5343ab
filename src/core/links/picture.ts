/** Media addresses are delivered without their scheme, unless it is plain http. */
export const prependHttpsIfNotExists = (link?: string | null) =>
  /^https?:/.test(link ?? '') ? `${link}` : `https:${link ?? ''}`;

/** Of a product's pictures, the first that has an address. */
export const firstPicture = (pictures: { value?: string | null }[] | null | undefined) =>
  pictures?.find(({ value }) => value)?.value;

/** A product's picture, as wide as it is wanted in pixels. */
export const pictureAddress = (value: string | null | undefined, width: number) =>
  value ? `${prependHttpsIfNotExists(value)}?width=${width}` : undefined;

/** The same for the pictures of a product's page, whose addresses have a `/pub` too many. */
export function productPicture(value: string | null | undefined, width?: number) {
  const address = value?.replace('/pub', '');
  if (!address) return undefined;
  return width ? pictureAddress(address, width) : prependHttpsIfNotExists(address);
}
