import type { ProductListItem } from '#/core/records/listing';

type Product = Pick<ProductListItem, 'fields' | 'type_id'>;

interface MeasurementFields {
  customized_uom?: unknown;
  customized_category?: unknown;
}

/** Made to measure, or sold by area. */
export const isSoldByMeasure = ({ customized_uom, customized_category }: MeasurementFields) =>
  Boolean(customized_uom || customized_category);

const isCutToSize = ({ fields }: Product) =>
  Boolean(fields?.customized_uom) || fields?.customized_category === 'grasscarpet';

export const isGiftCard = ({ fields }: { fields?: { url_key?: string | null } | null }) =>
  Boolean(fields?.url_key?.includes('velmora-home-gift-card'));

/** Products that are cut to size can’t be saved without their measurements. */
export const canAddToWishlist = (product: Product) => !isCutToSize(product);

export function getButtonTextKey(product: Product) {
  if (isCutToSize(product)) return 'viewDetailsLabel';
  return isGiftCard(product) ? 'buyNow' : 'addToCart';
}

/** True if measurements, set items or an amount must be chosen on the product page first. */
export const requiresOptions = (product: Product) =>
  isSoldByMeasure(product.fields ?? {}) || product.type_id === 'grouped' || isGiftCard(product);
