/*
 * Supplies the parts that pages are made of: images, widgets, product carousels and links.
 * createPageBuilder closes over the request’s context and the product converter, so its functions
 * don’t use "this" and rows can destructure the ones they need. Links that depend on the country
 * or the shop’s products are made by the builder; those that need only their argument are separate
 * exports below it.
 */
import type {
  InnerRow,
  MediaAsset,
  PageRow,
  PageWidget,
  WidgetTarget,
} from '#/core/records/content';
import type { ProductListItem } from '#/core/records/listing';

import { protocolRelativeUrl } from '../../http/requestContext';
import type { RequestContext } from '../../http/requestContext';
import { findProduct } from '../../shop/catalogue';
import { flashSale } from '../../shop/catalogue/flashSale';
import { listProducts } from '../../shop/catalogue/lists';
import { bannerSizes, bannerPath, bannerHeadlines } from '../banners';
import type { BannerFormat } from '../banners';
import { skuOf } from '../products';
import type { CatalogueProduct } from '../products';
import { pageIdFor } from './pageIds';

/** Builds widgets, rows and links of CMS pages for the country and language of a request. */
export function createPageBuilder(context: RequestContext, toProduct: ToProduct) {
  // Any language other than Arabic gets the English text.
  const localize = (en: string, ar: string) => (context.language === 'ar' ? ar : en);

  // The ID is the file name without folder and extension: /media/rooms/kitchen-wide.webp becomes
  // kitchen-wide. Files with the same name in different folders would therefore share an ID. The
  // size is what the caller states; it isn’t read from the image.
  const asset = (path: string, [width, height]: Size): MediaAsset => ({
    sys: { id: path.replace(/^.*\/|\.\w+$/g, '') },
    fields: {
      file: { url: protocolRelativeUrl(context, path), details: { image: { width, height } } },
    },
  });

  /** An image with text, rendered for each language. */
  const banner = (name: string, format: BannerFormat) =>
    asset(bannerPath(name, format, context.language), bannerSizes[format]);

  // Overrides come last so that callers can replace the defaults, as productWidget does with the
  // tracking name.
  const widget = (name: string, media: MediaAsset, overrides: PageWidget): PageWidget => ({
    widgetName: name,
    creativeNameForTracking: name,
    mobile_media: media,
    ...overrides,
  });

  // The path is put together without checking the pair, so a misspelt finish gives the URL of an
  // image that doesn’t exist. Functions that go through skuOf throw instead.
  const productImage = (kind: string, finish: string) =>
    asset(`/media/products/${kind}-${finish}-front.webp`, [800, 800]);

  const nameOf = (kind: string, finish: string) =>
    findProduct(context.shop, skuOf(kind, finish))?.name[context.language];

  // The list is cut to the limit before conversion, so toProduct runs at most ten times by
  // default, in the order listProducts returns.
  const productsOf = (category: string, limit = 10) =>
    listProducts(context.shop, { country: context.country, category })
      .products.slice(0, limit)
      .map((product) => ({ product: toProduct(product, context) }));

  // The title is already localized and doubles as the widget name, so that name differs between
  // languages.
  const viewAll = (list: string, title: string): PageRow['viewAll'] => ({
    fields: {
      buttonUrl: list,
      buttonText: localize('View All', 'عرض الكل'),
      buttonTargetMode: 'PLP',
      title,
      widgetName: title,
    },
  });

  return {
    localize,
    banner,
    widget,

    /** A banner with a link. Its headline is the accessibility label. */
    linkedBanner: (name: string, format: BannerFormat, target: WidgetTarget) =>
      widget(name, banner(name, format), {
        title: bannerHeadlines[name]?.[context.language],
        ...target,
      }),

    /** A button on a banner. Banners with buttons have no link of their own. */
    button: (en: string, ar: string, buttonTargetMode: string, buttonUrl: string) => ({
      fields: { buttonText: localize(en, ar), buttonTargetMode, buttonUrl },
    }),

    /** A product image without a title. */
    productWidget: (prefix: string, kind: string, finish: string, overrides: PageWidget) =>
      widget(`${prefix}-${kind}`, productImage(kind, finish), {
        creativeNameForTracking: nameOf(kind, finish),
        ...overrides,
      }),

    room: (room: string, format: 'wide' | 'square' | 'tall') =>
      asset(`/media/rooms/${room}-${format}.webp`, roomSizes[format]),
    productImage,
    videoUrl: (path: string) => protocolRelativeUrl(context, path),
    flashSale: flashSale(context.shop),

    // The list path is both the widget’s name and its target, so two tiles for the same list have
    // the same name.
    categoryTile: (media: MediaAsset, list: string, en: string, ar: string) =>
      widget(list, media, { title: localize(en, ar), ...linkToList(list) }),

    productsOf,

    /** A carousel of the first products in a list, with a "View All" button. */
    productCarousel: (list: string, title: string, overrides: PageRow = {}): PageRow => ({
      type: 'ProductCarousel',
      rowName: list,
      title,
      viewAll: viewAll(list, title),
      csProducts: productsOf(list),
      ...overrides,
    }),
    viewAll,

    // The country is that of the page being built, as buildPage takes it from the page ID.
    linkToLandingPage: (page: string) => ({
      targetMode: 'Landing Page',
      targetLink: pageIdFor(page, context.country),
    }),
    linkToProduct: (kind: string, finish: string): WidgetTarget => ({
      targetMode: 'PDP',
      targetLink: `/${findProduct(context.shop, skuOf(kind, finish))?.urlKey}`,
    }),
  };
}

export type PageBuilder = ReturnType<typeof createPageBuilder>;

/** Products on pages have the same format as in lists. */
export type ToProduct = (product: CatalogueProduct, context: RequestContext) => ProductListItem;

type Size = readonly [width: number, height: number];

/**
 * The keys are also the endings of the photo files, so a new format needs a size here and files
 * with that ending.
 */
const roomSizes = { wide: [1500, 844], square: [1000, 1000], tall: [844, 1500] } as const;

/**
 * The target can include a query, as in the discount tiles, which add a filter and an order to the
 * sale list.
 */
export const linkToList = (targetLink: string): WidgetTarget => ({ targetMode: 'PLP', targetLink });
export const linkToEnquiry = (leadType: string): WidgetTarget => ({
  targetMode: 'Popup',
  targetLink: `/enquiry?leadType=${leadType}`,
});
export const linkToWebPage = (targetLink: string): WidgetTarget => ({
  targetType: 'external',
  targetLink,
});

/** Wraps a nested row in `fields`, like the CMS. */
export const toInnerRow = ({ widgets = [], ...row }: PageRow): { fields: InnerRow } => ({
  fields: { ...row, widgets: widgets.map((fields) => ({ fields })) },
});
