/*
 * Converts catalogue products to the field names and formats of the API. Apart from the
 * measurements, the functions take a product and the request context, which supplies the country
 * for prices and stock, the language for texts and the origin for media URLs. They keep no state
 * of their own, so a response can combine just the groups that it needs. `attributesOf` builds the
 * largest group, and ends with fields that depend on the kind of product.
 */
import type { MadeToMeasure } from '#/core/records/cart';

import { spinVideoPathOf } from '../data/videos';
import type { CatalogueProduct } from '../data/products';
import { protocolRelativeUrl, websiteUrl } from '../http/requestContext';
import type { RequestContext } from '../http/requestContext';
import type { CutSize } from '../shop/cart/pricing';
import { canBePickedUp } from '../shop/cart/shipping';
import { stockOf } from '../shop/catalogue';
import { discountOf } from '../shop/catalogue/facets';
import { sizeName } from '../shop/catalogue/variants';
import { currencies } from '../shop/money';
import type { Language, Text } from '../shop/types';

/** Product fields that are shared by lists, product pages, the cart and orders. */

export function pricesOf({ prices, highlight }: CatalogueProduct, { country }: RequestContext) {
  // Both entries call their amount `specialPrice`. The regular price is the one in `defaultPrice`,
  // and the reduced one is in `selectedPrice`.
  const currency = currencies[country];
  return {
    defaultPrice: { currency, specialPrice: prices[country].regular },
    selectedPrice: {
      currency,
      specialPrice: prices[country].special,
      isFlashSale: Boolean(highlight.flash),
    },
  };
}

export function inventoryOf({ sku }: CatalogueProduct, { shop, country }: RequestContext) {
  // Stock is counted by country, so the same product can be available in one and sold out in
  // another.
  const qty = stockOf(shop, sku, country);
  return { qty, country, inStock: qty > 0 };
}

/** Measurements of a made-to-measure item. */
export const measuresOf = (size?: CutSize): MadeToMeasure | undefined =>
  size && {
    length: size.length,
    width: size.width,
    uom: size.unit,
    area: Number(size.area.toFixed(2)),
    isCustomized: true,
    customizedCategory: size.category,
  };

export const imagesOf = ({ images }: CatalogueProduct, context: RequestContext) =>
  images.map((image) => protocolRelativeUrl(context, image));

/**
 * Gives undefined, not an empty list, for products without installation. An option without a video
 * has no `videoLink`, and one without `isDefault` isn't preselected.
 */
export const installationOf = (
  { installation }: CatalogueProduct,
  { country, language, origin }: RequestContext,
) =>
  installation?.options.map(({ video, ...option }) => ({
    sku: option.sku,
    name: option.name[language],
    description: option.description[language],
    price: option.prices[country],
    currency: currencies[country],
    country,
    uom: option.unit,
    pricePerQty: option.perPiece,
    videoLink: video && { en: origin + video.en, ar: origin + video.ar },
    defaultSelected: option.isDefault ?? false,
  }));

/** Labels in lists, in the cart and, as HTML, on the product page. */
export const labelsOf = ({ labels = [] }: CatalogueProduct, context: RequestContext) =>
  labels.map(({ text, backgroundColor, borderColor, icon, page }) => ({
    c: text[context.language],
    d: text[context.language],
    h: page ? `${text[context.language]} <u>{learnmore}</u>` : text[context.language],
    bg: backgroundColor,
    br: borderColor,
    icon: icon && `${context.origin}/media/icons/${icon}.svg`,
    learn_more: page && websiteUrl(context, page),
  }));

/** Product attributes by their codes. */
export function attributesOf(product: CatalogueProduct, context: RequestContext) {
  const { country, language } = context;
  const { design, highlight, size, cm, finish, kind } = product;
  // Takes the first badge of a kind, or an empty string, so that the badge fields always hold
  // text.
  const badge = (badgeKind: string) =>
    highlight.badges?.find(({ kind: each }) => each === badgeKind)?.text[language] ?? '';
  // Small discounts get no badge: 10 gives `10% OFF`, but 9 gives an empty string.
  const discount = discountOf(product, country);
  // The order is length, width, height. Without `cm` all three are undefined, and so is
  // `dimension`; `[200, 90, 25]` becomes `200 × 90 × 25`.
  const [length, width, height] = cm ?? [];

  // `design.sizedBy` holds the name of an attribute, so the size appears under a different key
  // depending on the design. The two spreads come last, and would replace an earlier field of the
  // same name. Final sale and cut-to-size products can't be returned.
  return {
    name: product.name[language],
    brand: product.brand,
    color: product.colour[language],
    material: product.material[language],
    warranty: product.warranty[language],
    country_of_manufacture: product.origin[language],
    url_key: product.urlKey,
    sale_badge: badge('sale'),
    market_badge: badge('market'),
    feature_badge: badge('feature'),
    discount_badge: discount >= 10 ? discountBadge(discount)[language] : '',
    installation_type: installationTypes[design.service ?? 'none'][language],
    is_returnable: product.isFinalSale || product.cutToSize ? 0 : 1,
    allow_click_and_collect: canBePickedUp(product) ? 1 : '',
    story_page: design.story && websiteUrl(context, `${design.story}?isApp=1`),
    hello_ar_product_code: spinVideoPathOf(kind, finish) ? `${kind}-${finish}` : '',
    length_cm: length,
    width_cm: width,
    height_cm: height,
    weight: design.kg,
    dimension: cm?.join(' × '),
    ...(design.sizedBy && { [design.sizedBy]: sizeName(size, language) }),
    ...madeToMeasure(product, language),
  };
}

/**
 * Derived from the function, so the type follows each change to the fields.
 */
export type Attributes = ReturnType<typeof attributesOf>;

/**
 * The kind is checked before `cutToSize`, so that a mattress cut to size keeps its own category.
 * Whatever else is cut to size is described as a grass carpet, with the properties of one. Other
 * products add no fields.
 */
function madeToMeasure({ kind, cutToSize, design, size }: CatalogueProduct, language: Language) {
  // Standard mattresses get the category too, but only those cut to size are marked as customised
  // and get a unit.
  if (kind === 'mattress') {
    return { customized_category: 'mattress', ...(cutToSize && { is_customized: 1, uom: 'm²' }) };
  }
  if (kind === 'tile') {
    // The number of pieces depends on how the size label starts: `30` means 8 in a box, while any
    // other label, or no size, means 4.
    return {
      customized_category: 'tiles',
      customized_uom: true,
      uom: 'm²',
      pack_size_meter_square: design.boxArea,
      number_of_pcs_box: size?.label.startsWith('30') ? 8 : 4,
      tile_family: design.brand,
    };
  }
  if (!cutToSize) return {};
  return {
    customized_category: 'grasscarpet',
    is_customized: 1,
    uom: 'm²',
    uv_protection_period: { en: '8 years', ar: '8 سنوات' }[language],
    is_pet_friendly: 1,
    is_anti_bacterial: 1,
    is_fire_retardant: 1,
  };
}

const discountBadge = (percent: number): Text => ({
  en: `${percent}% OFF`,
  ar: `خصم ${percent}%`,
});

/**
 * `none` also stands in for designs without a `service`, so the attribute is then an empty string
 * and not missing.
 */
const installationTypes: Record<'free' | 'self' | 'none', Text> = {
  free: { en: 'Free Installation', ar: 'تركيب مجاني' },
  self: { en: 'Installation Not Provided', ar: 'التركيب غير متوفر' },
  none: { en: '', ar: '' },
};
