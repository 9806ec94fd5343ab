/*
 * Assembles the full product page answer. Attributes, prices, stock and variants are worked out
 * first, because several sections draw on them; the rest comes from the modules for banners,
 * related products, reviews and specifications. Optional sections are built as arrays or objects
 * that can be empty, so they can be spread or flattened without checks. Sets and single products
 * differ: a set lists its members, while a single product suggests matching ones.
 */
import type { introspection_types as Types } from '#/core/graphql/generated/catalogue';

import { spinVideoPathOf } from '../../data/videos';
import type { CatalogueProduct } from '../../data/products';
import { companions } from '../../data/sets';
import { protocolRelativeUrl } from '../../http/requestContext';
import type { RequestContext } from '../../http/requestContext';
import type { SchemaType } from '../../http/graphql';
import { findProduct, findSeller, stockOf } from '../../shop/catalogue';
import { flashSale } from '../../shop/catalogue/flashSale';
import { variantsOf } from '../../shop/catalogue/variants';
import { defaultDeliveryEstimate } from '../../shop/delivery';
import { storeStock } from '../../shop/stores';
import type { Text } from '../../shop/types';
import { attributesOf, installationOf, inventoryOf, labelsOf, pricesOf } from '../productFields';
import { bannersOf, flashSaleBannerOf } from './banners';
import { findMatchingProducts, toGallery, toMember, toRelated, toVariants } from './related';
import { ratingOf } from './reviews';
import { specificationOf } from './specification';

type Detail = SchemaType<Types, 'ProductDetail'>;

/**
 * The fields argument filters only otherFields; the other sections are returned whatever was
 * requested. Category names are always sent in English, even when the request is in Arabic.
 */
export function toProductDetail(
  product: CatalogueProduct,
  fields: string[],
  context: RequestContext,
): Detail {
  const { shop, language, country } = context;
  const { kind, sku, highlight } = product;
  const [first, second, third] = product.categories;
  // The position gives each group its meaning: the first holds the sizes and the second the
  // colours.
  const [relatedProducts, relatedProducts2] = variantsOf(shop, product).map((variants) =>
    toVariants(variants, context),
  );
  // The flash sale entries are spread last and would win over attributes of the same name. The
  // merged object supplies both otherFields and the specification.
  const attributes = { ...attributesOf(product, context), ...flashSaleBannerOf(product, context) };
  const { defaultPrice, selectedPrice } = pricesOf(product, context);
  // Kinds without companions get empty lists, so nothing is suggested for them.
  const { together = [], family = [] } = companions[kind] ?? {};
  const stock = stockOf(shop, sku, country);

  // The flash sale figures derive from the current stock: with a saleQuantity of 20 and 7 left, 13
  // count as sold. They are added only for products in the sale. Extras of a set are listed after
  // its members with a quantity of 0, which sets them apart from the pieces it contains. A product
  // without members leaves groupedProducts undefined.
  return {
    _id: sku,
    name: product.name[language],
    categoryLevel1: first.en,
    categoryLevel2: second.en,
    categoryLevel3: third.en,
    inventoryStock: inventoryOf(product, context),
    storeInventory: isSoldInStores(product)
      ? storeStock(country, stock).map(({ store, qty }) => ({
          storeCode: store.code,
          qty,
          inStock: qty > 0,
          country,
          title: store.name,
          timing: toLines(store.hours),
          placeId: store.placeId,
        }))
      : [],
    otherFields: Object.entries(attributes).flatMap(([key, value]) =>
      fields.includes(key) && value !== undefined ? { key, field_id: key, value } : [],
    ),
    pdpBanners: bannersOf(product, context),
    installationOptions: installationOf(product, context),
    ratingReview: ratingOf(product, context),
    coreFields: toCore(product, context),
    defaultPrice,
    selectedPrice: {
      ...selectedPrice,
      ...(highlight.flash && {
        soldQty: highlight.flash.saleQuantity - stock,
        salableQty: stock,
        offerPeriod: flashSale(shop),
        offerPriceDisplay: regularOfferPrice(product, context),
      }),
    },
    media_gallery: [...toGallery(product, context), ...spinVideoOf(product, context)],
    fieldset: { pdpGroups: specificationOf(product, attributes, context) },
    groupedProducts: product.members && [
      ...product.members.flatMap((member) => toChild(member, context)),
      ...(product.extras ?? []).flatMap((extra) => toChild({ ...extra, quantity: 0 }, context)),
    ],
    buyTogether: product.members
      ? []
      : findMatchingProducts(product, together, context).map((each) => toMember(each, context)),
    buyFamily: product.members
      ? []
      : findMatchingProducts(product, family, context).map((each) => toMember(each, context)),
    relatedProducts,
    relatedProducts2,
  };
}

/** The offer price outside the flash sale. */
function regularOfferPrice({ highlight, prices }: CatalogueProduct, { country }: RequestContext) {
  // Without a flash entry the result is undefined. Rounding happens at a thousandth, enough for
  // currencies with three decimals: 1299.5 at 15 percent off gives 1299.5 × 85 × 10 = 1104575, and
  // dividing by 1000 gives 1104.575.
  const discountPercent = highlight.flash?.regularDiscountPercent;
  return (
    discountPercent && Math.round(prices[country].regular * (100 - discountPercent) * 10) / 1000
  );
}

/**
 * The common shape of a set's members and its extras, so one function can convert both.
 */
interface Child {
  sku: string;
  quantity: number;
  seats?: number;
}

/**
 * Returns an empty array for an unknown SKU, which flatMap removes, so a set with a missing
 * product still lists the others.
 */
function toChild({ sku, quantity, seats }: Child, context: RequestContext) {
  const product = findProduct(context.shop, sku);
  return product
    ? { ...toRelated(product, context), qty: quantity, seaterLabel: seats?.toString() }
    : [];
}

/** Stores don’t have sets, made-to-measure products or gift cards. */
const isSoldInStores = ({ members, cutToSize, kind }: CatalogueProduct) =>
  !members && !cutToSize && kind !== 'gift-card';

/**
 * The result is spread into the gallery, so a product without a video contributes an empty array.
 * The position equals the number of images and thus puts the video after them. The value is the
 * still picture, and video_url is the page that plays the video.
 */
function spinVideoOf({ kind, finish, images }: CatalogueProduct, context: RequestContext) {
  const videoPath = spinVideoPathOf(kind, finish);
  if (!videoPath) return [];
  return [
    {
      media_type: 'external-video',
      position: images.length,
      value: protocolRelativeUrl(context, `${videoPath}.jpg`),
      video_url: `${context.origin}/embed/${kind}-${finish}`,
    },
  ];
}

/**
 * Arabic text uses its own comma, so each language is split at a different separator.
 */
const toLines = ({ en, ar }: Text) => ({ en: en.split(', '), ar: ar.split('، ') });

function toCore(
  product: CatalogueProduct,
  context: RequestContext,
): SchemaType<Types, 'CoreFields'> {
  const { shop, language } = context;
  const { installation, cutToSize, sellerId, design, cm } = product;
  // Missing measurements count as 0, which makes the volume 0 instead of NaN.
  const [length = 0, width = 0, height = 0] = cm ?? [];

  // Centimetres are converted to cubic metres: 200 × 160 × 40 is 1,280,000, which gives 1.28.
  // Number turns the text from toFixed back into a number. Both made-to-measure fields depend on
  // cutToSize: such a product has no flexible delivery and carries the note about returns.
  return {
    msg: labelsOf(product, context),
    flexidelivery: !cutToSize,
    fullfillment: 'warehouse',
    hub: 'JAFZA',
    itemMode: design.shippingClass ?? 'CR',
    cbm: Number(((length * width * height) / 1_000_000).toFixed(3)),
    fixing_time: design.assembly ? 45 : undefined,
    customizedMsg: cutToSize ? `<div>${madeToMeasureNote[language]}</div>` : undefined,
    supplierInfo: {
      name: findSeller(sellerId)?.name,
      code: sellerId,
      deliverySLA: defaultDeliveryEstimate(shop, product),
    },
    installation_option_mandatory: installation?.isRequired ?? false,
    installation_option_multiselect: installation?.allowsMultiple ?? false,
    installation_type: attributesOf(product, context).installation_type,
  };
}

/**
 * The text contains markup and is placed inside a div by toCore, so changes to it must remain
 * valid HTML.
 */
const madeToMeasureNote: Text = {
  en: 'Made to <b>your measurements</b>: can’t be returned or exchanged.',
  ar: 'يُصنع <b>بقياساتك</b>: لا يمكن إرجاعه أو استبداله.',
};
