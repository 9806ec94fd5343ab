/*
 * Converts product records of four different shapes into one `Product` format. Each converter
 * spreads the record, takes `media` from the field where its source keeps the images, and ends in
 * `withoutNulls`, so that a missing top-level field is absent rather than null.
 */
import type { ProductDetail } from '#/core/records/catalogue';
import type { WishlistProduct } from '#/core/records/customer';
import type { ProductListItem } from '#/core/records/listing';

import type { WishlistEntry } from './types';

/** Common format for the product records of all services. */
export interface Product {
  id?: string;
  name?: string;
  categoryLevel1?: string;
  categoryLevel2?: string;
  categoryLevel3?: string;
  selectedPrice?: Price;
  defaultPrice?: Price;
  inventoryStock?: { inStock: boolean | null };
  media?: { value: string | null }[];

  brand?: string;
  color?: string;
  country_of_manufacture?: string;
  material?: string;
  url_key?: string;
  warranty?: string;
}

/**
 * Null remains possible in here, because `withoutNulls` checks just the top level of a product.
 */
interface Price {
  specialPrice: number | null;
  currency?: string | null;
}

/**
 * The product is spread after `fields`, so its own values win where names coincide.
 */
export const fromListItem = ({ fields, ...product }: ProductListItem) =>
  withoutNulls({ ...fields, ...product, media: product.images });

export const fromWishlist = (product: WishlistProduct) =>
  withoutNulls({ ...product, id: product._id, media: product.media_gallery });

/** From a cart item or an item of an older wishlist. */
export const fromCartItem = ({ sku, product }: WishlistEntry) =>
  withoutNulls({ ...product?.coreFields, ...product, id: sku, media: product?.mediaGallery });

export const fromProductDetail = (product: ProductDetail) =>
  withoutNulls({
    ...getOtherFields(product),
    ...product,
    id: product._id,
    media: product.media_gallery,
  });

/**
 * Turns a list entry such as `{ field_id: 'color', value: 'Red' }` into the property `color:
 * 'Red'`. The last entry wins if an id is repeated, and a missing list gives an empty object.
 */
const getOtherFields = (product: ProductDetail): Partial<Product> =>
  Object.fromEntries(product.otherFields?.map(({ field_id, value }) => [field_id, value]) ?? []);

/** Services return null for missing values. */
const withoutNulls = (product: { [Field in keyof Product]: Product[Field] | null }): Product =>
  Object.fromEntries(Object.entries(product).filter(([, value]) => value !== null));
