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
import { bannerSizes, bannerPath, banners } from '../banners';
import type { BannerFormat } from '../banners';
import { skuOf } from '../products';
import type { CatalogueProduct } from '../products';
import { pageIdFor } from './pageIds';

/** What pages are written with: pictures, targets and rows in the shopper's language. */
export function createPageBuilder(call: RequestContext, toProduct: ToProduct) {
  const say = (en: string, ar: string) => (call.language === 'ar' ? ar : en);

  const asset = (path: string, [width, height]: Size): MediaAsset => ({
    sys: { id: path.replace(/^.*\/|\.\w+$/g, '') },
    fields: {
      file: { url: protocolRelativeUrl(call, path), details: { image: { width, height } } },
    },
  });

  /** A picture with its words, drawn for each language. */
  const banner = (name: string, cut: BannerFormat) =>
    asset(bannerPath(name, cut, call.language), bannerSizes[cut]);

  const widget = (name: string, media: MediaAsset, more: PageWidget): PageWidget => ({
    widgetName: name,
    creativeNameForTracking: name,
    mobile_media: media,
    ...more,
  });

  const piece = (kind: string, finish: string) =>
    asset(`/media/products/${kind}-${finish}-front.webp`, [800, 800]);

  const nameOf = (kind: string, finish: string) =>
    findProduct(call.shop, skuOf(kind, finish))?.name[call.language];

  /** The goods of a list, as the list itself would show them. */
  const goodsOf = (category: string, most = 10) =>
    listProducts(call.shop, { country: call.country, category })
      .products.slice(0, most)
      .map((product) => ({ product: toProduct(product, call) }));

  const viewAll = (list: string, title: string): PageRow['viewAll'] => ({
    fields: {
      buttonUrl: list,
      buttonText: say('View All', 'عرض الكل'),
      buttonTargetMode: 'PLP',
      title,
      widgetName: title,
    },
  });

  return {
    localize: say,
    banner,
    widget,

    /** A picture with words that leads somewhere. Those who do not see it hear its headline. */
    linkedBanner: (name: string, cut: BannerFormat, target: WidgetTarget) =>
      widget(name, banner(name, cut), {
        title: banners.find((each) => each.name === name)?.headline[call.language],
        ...target,
      }),

    /** A button on a banner. Beside one, the picture itself leads nowhere. */
    button: (en: string, ar: string, buttonTargetMode: string, buttonUrl: string) => ({
      fields: { buttonText: say(en, ar), buttonTargetMode, buttonUrl },
    }),

    /** A product alone, without words below it. */
    picture: (place: string, kind: string, finish: string, more: PageWidget) =>
      widget(`${place}-${kind}`, piece(kind, finish), {
        creativeNameForTracking: nameOf(kind, finish),
        ...more,
      }),

    room: (room: string, cut: 'wide' | 'square' | 'tall') =>
      asset(`/media/rooms/${room}-${cut}.webp`, roomCuts[cut]),
    productImage: piece,
    videoUrl: (path: string) => protocolRelativeUrl(call, path),
    flashSale: flashSale(call.shop),

    /** A picture that leads to a list, with the list's name below it. */
    categoryTile: (media: MediaAsset, list: string, en: string, ar: string) =>
      widget(list, media, { title: say(en, ar), ...linkToList(list) }),

    productsOf: goodsOf,

    /** Goods to swipe through, with a way to the whole list. */
    productCarousel: (list: string, title: string, more: PageRow = {}): PageRow => ({
      type: 'ProductCarousel',
      rowName: list,
      title,
      viewAll: viewAll(list, title),
      csProducts: goodsOf(list),
      ...more,
    }),
    viewAll,

    linkToLandingPage: (page: string) => ({
      targetMode: 'Landing Page',
      targetLink: pageIdFor(page, call.country),
    }),
    linkToProduct: (kind: string, finish: string): WidgetTarget => ({
      targetMode: 'PDP',
      targetLink: `/${findProduct(call.shop, skuOf(kind, finish))?.urlKey}`,
    }),
  };
}

export type PageBuilder = ReturnType<typeof createPageBuilder>;

/** How lists write a product: pages carry theirs in the same form. */
export type ToProduct = (product: CatalogueProduct, call: RequestContext) => ProductListItem;

type Size = readonly [width: number, height: number];

/** Width and height of the pictures in each cut. */
const roomCuts = { wide: [1500, 844], square: [1000, 1000], tall: [844, 1500] } as const;

export const linkToList = (targetLink: string): WidgetTarget => ({ targetMode: 'PLP', targetLink });
export const linkToEnquiry = (lead: string): WidgetTarget => ({
  targetMode: 'Popup',
  targetLink: `/enquiry?leadType=${lead}`,
});
export const linkToWebPage = (targetLink: string): WidgetTarget => ({
  targetType: 'external',
  targetLink,
});

/** A row inside a widget, with its widgets wrapped as the content service delivers them. */
export const toInnerRow = ({ widgets = [], ...row }: PageRow): { fields: InnerRow } => ({
  fields: { ...row, widgets: widgets.map((fields) => ({ fields })) },
});
