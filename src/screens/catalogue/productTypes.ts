import type { ProductListItem } from '#/core/records/listing';

type Product = Pick<ProductListItem, 'fields' | 'type_id'>;

interface Measured {
  customized_uom?: unknown;
  customized_category?: unknown;
}

/** Sold by the shopper's own measures. */
export const isSoldByMeasure = ({ customized_uom, customized_category }: Measured) =>
  Boolean(customized_uom || customized_category);

/** Cut to the shopper's sizes. */
const isCutToSize = ({ fields }: Product) =>
  Boolean(fields?.customized_uom) || fields?.customized_category === 'grasscarpet';

export const isGiftCard = ({ fields }: { fields?: { url_key?: string | null } | null }) =>
  Boolean(fields?.url_key?.includes('velmora-home-gift-card'));

/** What is sold by measure can't be saved without its sizes. */
export const canAddToWishlist = (product: Product) => !isCutToSize(product);

/** Which of the button's texts fits the product. */
export function getButtonText(product: Product) {
  if (isCutToSize(product)) return 'viewDetailsLabel';
  return isGiftCard(product) ? 'buyNow' : 'addToCart';
}

/** Sizes, pieces or an amount are chosen on the product's page, whichever button wants to add it. */
export const requiresOptions = (product: Product) =>
  isSoldByMeasure(product.fields ?? {}) || product.type_id === 'grouped' || isGiftCard(product);
