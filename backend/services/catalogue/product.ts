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
import { slowestItemOf, defaultDeliveryEstimate } from '../../shop/delivery';
import { storeStock } from '../../shop/stores';
import type { Text } from '../../shop/types';
import { attributesOf, installationOf, inventoryOf, labelsOf, pricesOf } from '../productFields';
import { bannersOf, flashSaleBannerOf } from './banners';
import { findMatchingProducts, toGallery, toMember, toRelated, toVariants } from './related';
import { ratingOf } from './reviews';
import { specificationOf } from './specification';

type Detail = SchemaType<Types, 'ProductDetail'>;

/** The record behind a product's page. */
export function toProductDetail(
  product: CatalogueProduct,
  fields: string[],
  call: RequestContext,
): Detail {
  const { shop, language, country } = call;
  const { kind, sku, highlight } = product;
  const [first, second, third] = product.categories;
  const [relatedProducts, relatedProducts2] = variantsOf(shop, product).map((variants) =>
    toVariants(variants, call),
  );
  const attributes = { ...attributesOf(product, call), ...flashSaleBannerOf(product, call) };
  const { defaultPrice, selectedPrice } = pricesOf(product, call);
  const { together = [], family = [] } = companions[kind] ?? {};
  const left = stockOf(shop, sku, country);

  return {
    _id: sku,
    name: product.name[language],
    categoryLevel1: first.en,
    categoryLevel2: second.en,
    categoryLevel3: third.en,
    inventoryStock: inventoryOf(product, call),
    storeInventory: standsInStores(product)
      ? storeStock(country, left).map(({ store, qty }) => ({
          storeCode: store.code,
          qty,
          inStock: qty > 0,
          country,
          title: store.name,
          timing: lines(store.hours),
          placeId: store.placeId,
        }))
      : [],
    otherFields: Object.entries(attributes).flatMap(([key, value]) =>
      fields.includes(key) && value !== undefined ? { key, field_id: key, value } : [],
    ),
    pdpBanners: bannersOf(product, call),
    installationOptions: installationOf(product, call),
    ratingReview: ratingOf(product, call),
    coreFields: toCore(product, call),
    defaultPrice,
    selectedPrice: {
      ...selectedPrice,
      ...(highlight.flash && {
        soldQty: highlight.flash.saleQuantity - left,
        salableQty: left,
        offerPeriod: flashSale(shop),
        offerPriceDisplay: usualOffer(product, call),
      }),
    },
    media_gallery: [...toGallery(product, call), ...filmIn(product, call)],
    fieldset: { pdpGroups: specificationOf(product, attributes, call) },
    groupedProducts: product.members && [
      ...product.members.flatMap((member) => toChild(member, call)),
      ...(product.extras ?? []).flatMap((extra) => toChild({ ...extra, quantity: 0 }, call)),
    ],
    buyTogether: product.members
      ? []
      : findMatchingProducts(product, together, call).map((each) => toMember(each, call)),
    buyFamily: product.members
      ? []
      : findMatchingProducts(product, family, call).map((each) => toMember(each, call)),
    relatedProducts,
    relatedProducts2,
  };
}

/** What the piece costs at other offers than the flash sale. */
function usualOffer({ highlight, prices }: CatalogueProduct, { country }: RequestContext) {
  const off = highlight.flash?.regularDiscountPercent;
  return off && Math.round(prices[country].regular * (100 - off) * 10) / 1000;
}

interface Child {
  sku: string;
  quantity: number;
  seats?: number;
}

function toChild({ sku, quantity, seats }: Child, call: RequestContext) {
  const found = findProduct(call.shop, sku);
  return found ? { ...toRelated(found, call), qty: quantity, seaterLabel: seats?.toString() } : [];
}

/** Everything of the shop's own that is neither cut to size nor sold as a set. */
const standsInStores = ({ members, cutToSize, kind }: CatalogueProduct) =>
  !members && !cutToSize && kind !== 'gift-card';

function filmIn({ kind, finish, images }: CatalogueProduct, call: RequestContext) {
  const film = spinVideoPathOf(kind, finish);
  if (!film) return [];
  return [
    {
      media_type: 'external-video',
      position: images.length,
      value: protocolRelativeUrl(call, `${film}.jpg`),
      video_url: `${call.origin}/embed/${kind}-${finish}`,
    },
  ];
}

const lines = ({ en, ar }: Text) => ({ en: en.split(', '), ar: ar.split('، ') });

function toCore(product: CatalogueProduct, call: RequestContext): SchemaType<Types, 'CoreFields'> {
  const { shop, language } = call;
  const { installation, cutToSize, sellerId, design, cm } = product;
  const [length = 0, width = 0, height = 0] = cm ?? [];

  return {
    msg: labelsOf(product, call),
    flexidelivery: !cutToSize,
    fullfillment: 'warehouse',
    hub: 'JAFZA',
    itemMode: design.shippingClass ?? 'CR',
    cbm: Number(((length * width * height) / 1_000_000).toFixed(3)),
    fixing_time: design.assembly ? 45 : undefined,
    customizedMsg: cutToSize ? `<div>${madeForYou[language]}</div>` : undefined,
    supplierInfo: {
      name: findSeller(sellerId)?.name,
      code: sellerId,
      deliverySLA: defaultDeliveryEstimate(shop, slowestItemOf(shop, product)),
    },
    installation_option_mandatory: installation?.isRequired ?? false,
    installation_option_multiselect: installation?.allowsMultiple ?? false,
    installation_type: attributesOf(product, call).installation_type,
  };
}

const madeForYou: Text = {
  en: 'Made to <b>your measurements</b>: can’t be returned or exchanged.',
  ar: 'يُصنع <b>بقياساتك</b>: لا يمكن إرجاعه أو استبداله.',
};
