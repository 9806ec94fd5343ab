import { findFirstImage } from '#/core/links';
import type { ProductDetail, RelatedProduct } from '#/core/records/catalogue';
import type { ProductListItem } from '#/core/records/listing';
import { requiresOptions } from '#/screens/catalogue/productTypes';

import type { ProductWithFields, OtherProductFields, PdpRouteParams } from '../records';

export interface DisplayedProduct extends ProductWithFields {
  isFullyLoaded: boolean;
  /** False while it isn't known yet what there is to choose. */
  isPurchasable: boolean;
  /** The picture of the tapped tile, for as long as its product is shown. */
  defaultPdpImg?: string;
}

/** The page as far as the tapped tile can fill it. Other callers hand over less than a tile. */
export function createProductPreview({ productDetail }: PdpRouteParams): DisplayedProduct | null {
  if (!isTile(productDetail)) return null;
  const { id, images, fields, defaultPrice, selectedPrice } = productDetail;
  const known = {
    _id: id,
    name: fields?.name,
    media_gallery: images,
    defaultPrice,
    selectedPrice,
    relatedProducts: variantsOf(productDetail),
  };
  return {
    // What a tile doesn't tell is absent, where the whole record may hold null.
    product: known as ProductDetail,
    otherProductFields: toFields(Object.entries(fields ?? {})),
    isFullyLoaded: false,
    isPurchasable: !requiresOptions(productDetail),
    defaultPdpImg: findFirstImage(images) ?? undefined,
  };
}

const isTile = (detail: PdpRouteParams['productDetail']): detail is ProductListItem =>
  Boolean(detail && 'id' in detail && detail.id);

/** A tile lists the product's other variants; the product itself stands before them. */
function variantsOf({ id, images, relatedProducts, relatedProductVariantType }: ProductListItem) {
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

/** Fields that are not told are left out. */
export const toFields = (fields: [id: string | null, value: unknown][]): OtherProductFields =>
  Object.fromEntries(fields.filter(([id, value]) => id && value !== null && value !== undefined));
