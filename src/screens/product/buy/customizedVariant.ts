import type { ProductDetail, RelatedProduct } from '#/core/records/catalogue';

/** The variant that is made to the shopper's measures. */
export const customizedVariant = ({ relatedProducts, relatedProducts2 }: ProductDetail) =>
  [...(relatedProducts ?? []), ...(relatedProducts2 ?? [])].find(isCustomized);

export const isCustomized = ({ related_display_value }: RelatedProduct) =>
  related_display_value?.toLowerCase() === 'customized';

export function isItsCustomizedVariant(product: ProductDetail) {
  const variant = customizedVariant(product);
  return Boolean(variant) && variant?._id === product._id;
}
