import { findFirstImage } from '#/core/links';
import type { ProductDetail, RelatedProduct } from '#/core/records/catalogue';
import type { ProductListItem } from '#/core/records/listing';
import { requiresOptions } from '#/screens/catalogue/productTypes';

import type { ProductWithFields, OtherProductFields, PdpRouteParams } from '../records';

export interface DisplayedProduct extends ProductWithFields {
  isFullyLoaded: boolean;
  /** False while the available options are unknown. */
  isPurchasable: boolean;
  /** The image of the tapped tile, while its product is shown. */
  defaultPdpImg?: string;
}

/** A preview with the data of the tapped tile, or null if the caller passed less than that. */
export function createProductPreview({ productDetail }: PdpRouteParams): DisplayedProduct | null {
  if (!isTile(productDetail)) return null;
  const { id, images, fields, defaultPrice, selectedPrice } = productDetail;
  const preview = {
    _id: id,
    name: fields?.name,
    media_gallery: images,
    defaultPrice,
    selectedPrice,
    relatedProducts: getVariants(productDetail),
  };
  return {
    // Fields that tiles don’t have are undefined, not null.
    product: preview as ProductDetail,
    otherProductFields: toFields(Object.entries(fields ?? {})),
    isFullyLoaded: false,
    isPurchasable: !requiresOptions(productDetail),
    defaultPdpImg: findFirstImage(images) ?? undefined,
  };
}

const isTile = (detail: PdpRouteParams['productDetail']): detail is ProductListItem =>
  Boolean(detail && 'id' in detail && detail.id);

/** Tiles only list the other variants, so the product itself is added in front. */
function getVariants({ id, images, relatedProducts, relatedProductVariantType }: ProductListItem) {
  if (!relatedProducts?.length) return [];
  return [{ _id: id, image: findFirstImage(images) }, ...relatedProducts].map(
    ({ _id, image }) =>
      ({
        _id,
        related_base_id: relatedProductVariantType,
        media_gallery: [{ value: image }],
      }) as RelatedProduct,
  );
}

/** Leaves out fields without a value. */
export const toFields = (fields: [id: string | null, value: unknown][]): OtherProductFields =>
  Object.fromEntries(fields.filter(([id, value]) => id && value !== null && value !== undefined));
