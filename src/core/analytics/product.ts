import type { ProductDetail } from '#/core/records/catalogue';
import type { WishlistProduct } from '#/core/records/customer';
import type { ProductListItem } from '#/core/records/listing';

import type { WishlistEntry } from './types';

/** A product in one form, whichever service described it. */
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

interface Price {
  specialPrice: number | null;
  currency?: string | null;
}

export const fromListItem = ({ fields, ...product }: ProductListItem) =>
  known({ ...fields, ...product, media: product.images });

export const fromWishlist = (product: WishlistProduct) =>
  known({ ...product, id: product._id, media: product.media_gallery });

/** A line of the cart or of an older wishlist. */
export const fromCartItem = ({ sku, product }: WishlistEntry) =>
  known({ ...product?.coreFields, ...product, id: sku, media: product?.mediaGallery });

export const fromProductDetail = (product: ProductDetail) =>
  known({ ...otherFields(product), ...product, id: product._id, media: product.media_gallery });

const otherFields = (product: ProductDetail): Partial<Product> =>
  Object.fromEntries(product.otherFields?.map(({ field_id, value }) => [field_id, value]) ?? []);

/** The services answer null where they know nothing. */
const known = (product: { [Field in keyof Product]: Product[Field] | null }): Product =>
  Object.fromEntries(Object.entries(product).filter(([, value]) => value !== null));
