import type { ProductDetail, RelatedProduct } from '#/core/records/catalogue';

export const getVariants = ({ relatedProducts, relatedProducts2 }: ProductDetail) => [
  ...(relatedProducts ?? []),
  ...(relatedProducts2 ?? []),
];

export const isCustomized = ({ related_display_value }: RelatedProduct) =>
  related_display_value?.toLowerCase() === 'customized';

export const findCustomizedVariant = (product: ProductDetail) =>
  getVariants(product).find(isCustomized);

export function isCustomizedProduct(product: ProductDetail) {
  const variant = findCustomizedVariant(product);
  return Boolean(variant) && variant?._id === product._id;
}

/** A standard size, preferably one in stock. */
export function getStandardSize(product: ProductDetail) {
  const sizes = getVariants(product).filter(
    (variant) => variant.related_base_id === 'mattress_size' && !isCustomized(variant),
  );
  return sizes.find(({ inventoryStock }) => inventoryStock?.inStock) ?? sizes[0];
}

/** Standard sizes are labelled "W 160 x L 200". The typed size may be "160.0" × "200". */
export const isStandardSize = (product: ProductDetail, { width, length }: Record<string, string>) =>
  getVariants(product).some(
    ({ related_display_value }) =>
      related_display_value === `W ${Number(width)} x L ${Number(length)}`,
  );
