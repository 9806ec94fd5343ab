/*
 * Converts a catalogue product into the item format of product lists. Shared helpers work out
 * attributes, images, prices and labels for the request's country and language, and this code
 * arranges their results under the field names that the item type expects. Optional parts such as
 * the badge, the ad and the variant attribute become null when the product has none.
 */
import type { ProductListItem } from '#/core/records/listing';

import type { CatalogueProduct } from '../../data/products';
import type { RequestContext } from '../../http/requestContext';
import { promotionBadgeOf } from '../../shop/cart/promotions';
import { variantsOf } from '../../shop/catalogue/variants';
import { attributesOf, labelsOf, imagesOf, pricesOf } from '../productFields';

/** Used in product lists and in the product rows of CMS pages. */
export function toListProduct(product: CatalogueProduct, context: RequestContext): ProductListItem {
  const { sku, members, categories, highlight, sellerId, design } = product;
  const attributes = attributesOf(product, context);
  const offer = promotionBadgeOf(product);
  // Only the last variant group is used. Without any group, the item gets no related products, a
  // null variant type and a count of 0.
  const variants = variantsOf(context.shop, product).at(-1);

  // `relatedProducts` leaves out the product itself, but `relatedProductCount` is the length of
  // the unfiltered group: a group of three that includes this product gives two related products
  // and a count of 3. `toRows` relies on this when it compares the count with 1. `customized_uom`
  // is sent as the string `true` or null, not as a boolean.
  return {
    id: sku,
    sku,
    type_id: members ? 'grouped' : 'simple',
    images: imagesOf(product, context).map((value) => ({ value })),
    pBadge: offer ? { txt: offer[context.language] } : null,
    ...pricesOf(product, context),
    fields: {
      name: attributes.name,
      brand: attributes.brand,
      color: attributes.color,
      material: attributes.material,
      warranty: attributes.warranty,
      country_of_manufacture: attributes.country_of_manufacture,
      url_key: attributes.url_key,
      sale_badge: attributes.sale_badge,
      market_badge: attributes.market_badge,
      feature_badge: attributes.feature_badge,
      discount_badge: attributes.discount_badge,
      installation_type: attributes.installation_type,
      uom: attributes.uom ?? null,
      customized_uom: attributes.customized_uom ? 'true' : null,
      customized_category: attributes.customized_category ?? null,
      categoryLevel1: categories[0].en,
      categoryLevel2: categories[1].en,
      categoryLevel3: categories[2].en,
      categories: categories.map((name) => name[context.language]),
    },
    relatedProducts: (variants?.products ?? [])
      .filter((variant) => variant.sku !== sku)
      .map((variant) => ({ _id: variant.sku, image: imagesOf(variant, context)[0] ?? null })),
    relatedProductVariantType: variants?.attribute ?? null,
    relatedProductCount: variants?.products.length ?? 0,
    ads: highlight.sponsored
      ? { campaignId: `home-${sku}`, targetId: design.category, sellerId, bidAmount: '0.35' }
      : null,
    msg: labelsOf(product, context).map(({ c, d, bg, br }) => ({ c, d, bg, br, t: null })),
  };
}
