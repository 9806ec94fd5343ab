/*
 * Shapes catalogue products for the places where they appear next to another product: as grouped
 * products, as variants to choose from, or as members of a set. toRelated builds the common shape,
 * toVariants adds the fields that describe the choice, and toMember places lists from toVariants
 * inside a set member. findMatchingProducts is separate from that path: it picks plain catalogue
 * products and leaves the shaping to its caller. The request context supplies the shop, country,
 * language and origin throughout.
 */
import type { introspection_types as Types } from '#/core/graphql/generated/catalogue';

import type { CatalogueProduct } from '../../data/products';
import type { RequestContext } from '../../http/requestContext';
import type { SchemaType } from '../../http/graphql';
import { allProducts, stockOf } from '../../shop/catalogue';
import { sizeName, variantsOf } from '../../shop/catalogue/variants';
import type { Variants } from '../../shop/catalogue/variants';
import type { Text } from '../../shop/types';
import { attributesOf, inventoryOf, imagesOf, pricesOf } from '../productFields';

type Related = SchemaType<Types, 'GroupedProductItemPdp'>;

/**
 * Positions start at 0 and follow the order in which imagesOf returns the images.
 */
export const toGallery = (product: CatalogueProduct, context: RequestContext) =>
  imagesOf(product, context).map((value, position) => ({ media_type: 'image', position, value }));

/**
 * The price fields are spread in, so their names are decided by pricesOf. A tile family has one
 * untranslated string, which fills both languages; without one the field is undefined instead of
 * an object with empty names.
 */
export function toRelated(product: CatalogueProduct, context: RequestContext): Related {
  const attributes = attributesOf(product, context);
  return {
    _id: product.sku,
    name: product.name[context.language],
    urlKey: product.urlKey,
    ...pricesOf(product, context),
    inventoryStock: inventoryOf(product, context),
    media_gallery: toGallery(product, context),
    color: attributes.color,
    uom: attributes.uom,
    customized_uom: attributes.customized_uom,
    pack_size_meter_square: attributes.pack_size_meter_square,
    number_of_pcs_box: attributes.number_of_pcs_box,
    tile_family: attributes.tile_family
      ? { lang: { en: attributes.tile_family, ar: attributes.tile_family } }
      : undefined,
  };
}

export function toVariants({ attribute, products }: Variants, context: RequestContext): Related[] {
  return products.map((product) => {
    // Anything but 'color' is described by the product's size, so 'carpet_size' and
    // 'grass_carpet_thickness' also go through sizeName.
    const value =
      attribute === 'color'
        ? product.colour[context.language]
        : sizeName(product.size, context.language);
    // For mattresses the displayed value has the fixed W x L format, while base_value still holds
    // the localized size name. The other attributes use the same value in both places.
    return {
      ...toRelated(product, context),
      related_base_id: attribute,
      related_base_label: variantLabels[attribute]?.[context.language],
      ...(attribute === 'mattress_size'
        ? mattressSize(product, context)
        : { related_display_value: value, related_display_image: imagesOf(product, context)[0] }),
      base_value: { key: attribute, value },
    };
  });
}

/**
 * An attribute without an entry here gets an undefined label, because toVariants looks it up with
 * optional chaining.
 */
const variantLabels: Record<string, Text> = {
  color: { en: 'Colour', ar: 'اللون' },
  size: { en: 'Size', ar: 'المقاس' },
  mattress_size: { en: 'Mattress size', ar: 'مقاس المرتبة' },
  carpet_size: { en: 'Carpet size', ar: 'مقاس السجادة' },
  grass_carpet_thickness: { en: 'Thickness', ar: 'السماكة' },
};

/** The app compares the customer’s measurements with the format "W 160 x L 200". */
function mattressSize({ size }: CatalogueProduct, { origin }: RequestContext) {
  // Takes the first two numbers in the label: "160 x 200 cm" gives "W 160 x L 200" and the image
  // 160x200.svg. A missing size, or a label without digits, gives no width and so "Customized"
  // without an image.
  const [width, length] = size?.label.match(/\d+/g) ?? [];
  return {
    related_display_value: width ? `W ${width} x L ${length}` : 'Customized',
    related_display_image: width ? `${origin}/media/sizes/${width}x${length}.svg` : undefined,
  };
}

export function toMember(
  product: CatalogueProduct,
  context: RequestContext,
): SchemaType<Types, 'SetMember'> {
  // The schema has two separate fields instead of a list, so the first two variant groups are used
  // and further ones are dropped. With fewer groups the remaining field is undefined.
  const [relatedProducts, relatedProducts2] = variantsOf(context.shop, product).map((variants) =>
    toVariants(variants, context),
  );
  return {
    _id: product.sku,
    name: product.name[context.language],
    urlKey: product.urlKey,
    qty: 1,
    ...pricesOf(product, context),
    inventoryStock: inventoryOf(product, context),
    media_gallery: toGallery(product, context),
    relatedProducts,
    relatedProducts2,
  };
}

/** One product per kind, preferably in the same finish, even if that’s out of stock. */
export function findMatchingProducts(
  product: CatalogueProduct,
  kinds: string[],
  { shop, country }: RequestContext,
) {
  // The result follows the order of the kinds. A kind without a suitable product adds an empty
  // array, which flatMap removes, so the result can be shorter than the input.
  return kinds.flatMap((kind) => {
    const candidates = allProducts(shop).filter((each) => each.kind === kind && each.isListed);
    const sameFinish = candidates.find(({ finish }) => finish === product.finish);
    // Stock counts only for this fallback, which takes the first listed candidate that's available
    // in the customer's country.
    return sameFinish ?? candidates.find(({ sku }) => stockOf(shop, sku, country) > 0) ?? [];
  });
}
