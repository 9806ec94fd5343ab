/** Services usually deliver protocol-relative media URLs. */
export const prependHttpsIfNotExists = (link?: string | null) =>
  /^https?:/.test(link ?? '') ? `${link}` : `https:${link ?? ''}`;

export const findFirstImage = (media: { value?: string | null }[] | null | undefined) =>
  media?.find(({ value }) => value)?.value;

/** `width` is in physical pixels. */
export const getImageUrl = (value: string | null | undefined, width: number) =>
  value ? `${prependHttpsIfNotExists(value)}?width=${width}` : undefined;

/** The image URLs of product pages contain a `/pub` that has to be removed. */
export function getProductImageUrl(value: string | null | undefined, width?: number) {
  const url = value?.replace('/pub', '');
  if (!url) return undefined;
  return width ? getImageUrl(url, width) : prependHttpsIfNotExists(url);
}
