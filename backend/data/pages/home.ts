/*
 * Assembles the home page as an ordered list of rows, each made by its own small function from the
 * helpers of the page builder. The request context matters in three places: the update prompt, the
 * delivery banners and the link to the stores page. Most rows are flat lists of widgets, but the
 * evenings row nests further rows inside its columns, where sizes add up to twelve per line: 6 +
 * 6, then 4 + 4 + 4. Helpers are destructured from the builder and called on their own, so they
 * must not depend on "this".
 */
import type { PageRow, PageWidget } from '#/core/records/content';

import { websiteUrl } from '../../http/requestContext';
import type { RequestContext } from '../../http/requestContext';
import { toInnerRow, linkToEnquiry, linkToList, linkToWebPage } from './pageBuilder';
import type { PageBuilder } from './pageBuilder';

/** The home page. Only the offers differ between countries. */
export function homePage(builder: PageBuilder, context: RequestContext): PageRow[] {
  // The array order is the page order. Spreading an empty array adds nothing, so the page has
  // twelve rows for 'om' and eleven elsewhere. The update prompt is one object shared by all
  // requests, so callers must not modify it. The row functions are constants declared further
  // down, which works because they are read only when homePage runs, after the module has loaded.
  return [
    hero(builder),
    ...(context.country === 'om' ? [updatePrompt] : []),
    categories(builder),
    flashSaleRow(builder),
    delivery(builder, context),
    rooms(builder),
    bestsellers(builder),
    textiles(builder),
    evenings(builder),
    newIn(builder),
    accents(builder),
    services(builder, context),
  ];
}

/**
 * The interval is the longest of the three autoplaying rows: 8000 here, 6000 for delivery and 4000
 * for the evening rooms. The whole builder is handed on, because slides picks out the helpers it
 * needs itself.
 */
const hero = (builder: PageBuilder): PageRow => ({
  type: 'BannerCarousel',
  rowName: 'hero',
  isLooping: true,
  isAutoPlay: true,
  autoPlayInterval: 8000,
  isRTL: false,
  showPaginationOnBannerOnly: true,
  widgets: slides(builder),
});

/**
 * The rest element gathers the remaining helpers under "links"; it copies own properties only, so
 * the link helpers must be own properties of the builder. Slides with buttons set no link on the
 * slide itself, as each button carries its own. The third argument of a button has to fit the
 * fourth: 'PDP' goes with a product link, 'PLP' with a category path. As targetLink may be
 * undefined, the fallback keeps that argument a string. In the split banner the two percentages
 * add up to 100.
 */
const slides = ({
  localize,
  banner,
  widget,
  videoUrl,
  button,
  ...links
}: PageBuilder): PageWidget[] => [
  widget('summer-sale', banner('summer-sale', 'tall'), {
    title: localize('Summer Sale', 'تخفيضات الصيف'),
    ...links.linkToLandingPage('summer-sale'),
  }),
  widget('living-film', banner('living-film', 'tall'), {
    title: localize('The new living room', 'غرفة المعيشة الجديدة'),
    mobileVideoUrl: videoUrl('/media/videos/living-sand.mp4'),
    enableMuteButtonForVideo: true,
    buttons: [
      button(
        'Shop the sofa',
        'الكنبة',
        'PDP',
        links.linkToProduct('sofa', 'sand').targetLink ?? '',
      ),
      button('Shop the room', 'الغرفة كلها', 'PLP', 'furniture/living-room'),
    ],
  }),
  // A split banner: each half has its own link.
  widget('sofa-or-bed', banner('sofa-or-bed', 'tall'), {
    title: localize('Sofas and Beds', 'كنب وأسرّة'),
    ...linkToList('furniture/living-room/sofas'),
    targetLink2: 'furniture/bedroom/beds',
    targetLinkPercentage: 50,
    targetLink2Percentage: 50,
  }),
  widget('outdoor', banner('outdoor', 'tall'), {
    title: localize('Terrace season', 'موسم الشرفة'),
    buttons: [button('Shop outdoor', 'تسوق الأثاث الخارجي', 'PLP', 'outdoor')],
  }),
];

/** Prompts customers in Oman to update the app. */
const updatePrompt: PageRow = { type: 'AppForceUpdateWidget', rowName: 'new-app' };

/**
 * Each tile pairs a hand-picked product image with a category path, and nothing here checks that
 * the two belong together, so change them as a pair. The paths differ in depth: 'outdoor' opens a
 * whole department, 'decor/textiles/carpets' a single subcategory.
 */
const categories = ({ localize, productImage, categoryTile }: PageBuilder): PageRow => ({
  type: 'ImageScroller',
  rowName: 'departments',
  title: localize('Shop by category', 'تسوق حسب الفئة'),
  gridSizeMobile: 4,
  gridSizeTab: 8,
  rowSpan: 2,
  widgets: [
    categoryTile(productImage('sofa', 'teal'), 'furniture/living-room/sofas', 'Sofas', 'كنب'),
    categoryTile(productImage('bed', 'oatmeal'), 'furniture/bedroom/beds', 'Beds', 'أسرّة'),
    categoryTile(productImage('dining-table', 'oak'), 'furniture/dining', 'Dining', 'السفرة'),
    categoryTile(productImage('mattress', 'white'), 'mattresses', 'Mattresses', 'مراتب'),
    categoryTile(
      productImage('wardrobe', 'white'),
      'furniture/bedroom/wardrobes',
      'Wardrobes',
      'خزائن',
    ),
    categoryTile(
      productImage('armchair', 'mustard'),
      'furniture/living-room/armchairs',
      'Armchairs',
      'كراسي',
    ),
    categoryTile(productImage('floor-lamp', 'brass'), 'decor/lighting', 'Lighting', 'إضاءة'),
    categoryTile(productImage('carpet', 'rust'), 'decor/textiles/carpets', 'Carpets', 'سجاد'),
    categoryTile(productImage('desk', 'oak'), 'furniture/office', 'Office', 'المكتب'),
    categoryTile(productImage('plant', 'olive-tree'), 'decor/accents', 'Décor', 'ديكور'),
    categoryTile(productImage('outdoor-set', 'rattan'), 'outdoor', 'Outdoor', 'أثاث خارجي'),
    categoryTile(productImage('cookware', 'sage'), 'kitchen', 'Kitchen', 'المطبخ'),
  ],
});

/**
 * Joins the flash sale products with those from 'sale', then drops repeats by product id. An entry
 * stays only if its index is the first one with that id, so the flash sale entry wins. With ids a,
 * b followed by b, c, the second b sits at index 2 but is first found at index 1, and the result
 * is a, b, c. The order of the two spreads therefore matters.
 */
const flashSaleRow = ({ localize, productCarousel, productsOf, flashSale }: PageBuilder): PageRow =>
  productCarousel('flash-sale', localize('Flash Sale', 'تخفيضات خاطفة'), {
    countDownTimerEndDate: flashSale.endDate,
    rowStyleJson: { app: { timer: { color: '#FFFFFF', backgroundColor: '#D12E27' } } },
    csProducts: [...productsOf('flash-sale'), ...productsOf('sale', 8)].filter(
      ({ product }, index, all) =>
        all.findIndex((each) => each.product.id === product.id) === index,
    ),
  });

/**
 * Customers in 'ae' get three banners, starting with next-day delivery; all other countries get
 * two. The list is never empty, whatever the country.
 */
const delivery = (
  { linkedBanner, linkToLandingPage }: PageBuilder,
  { country }: RequestContext,
): PageRow => ({
  type: 'ContainBanner',
  rowName: 'delivery',
  isAutoPlay: true,
  isLooping: true,
  autoPlayInterval: 6000,
  widgetContainerStyleApp: { marginHorizontal: 12 },
  widgets: [
    ...(country === 'ae' ? [linkedBanner('next-day', 'wide', linkToList('decor/lighting'))] : []),
    linkedBanner('free-assembly', 'wide', linkToLandingPage('new-home')),
    linkedBanner('coupon-welcome', 'wide', linkToList('sale')),
  ],
});

/**
 * Five tiles open category lists. The sixth leads to an enquiry instead, so it is built with
 * widget and an explicit link rather than with categoryTile, which takes a category path. Six
 * tiles fill three lines at two per line, so adding a single one would leave a gap on phones.
 */
const rooms = ({ localize, room, widget, categoryTile }: PageBuilder): PageRow => ({
  type: 'ImageGrid',
  rowName: 'rooms',
  title: localize('Shop by room', 'تسوق حسب الغرفة'),
  gridSizeMobile: 2,
  gridSizeTab: 4,
  widgets: [
    categoryTile(
      room('living-sand', 'square'),
      'furniture/living-room',
      'Living room',
      'غرفة المعيشة',
    ),
    categoryTile(room('bedroom-oatmeal', 'square'), 'furniture/bedroom', 'Bedroom', 'غرفة النوم'),
    categoryTile(room('dining-oak', 'square'), 'furniture/dining', 'Dining room', 'غرفة السفرة'),
    categoryTile(
      room('office-white', 'square'),
      'furniture/office',
      'Home office',
      'المكتب المنزلي',
    ),
    categoryTile(room('outdoor', 'square'), 'outdoor', 'Terrace', 'الشرفة'),
    widget('design-help', room('living-teal', 'square'), {
      title: localize('Free design advice', 'استشارة تصميم مجانية'),
      ...linkToEnquiry('design'),
    }),
  ],
});

/**
 * Passes no csProducts, so the choice of products is left to productCarousel and the row key,
 * unlike in flashSaleRow and accents.
 */
const bestsellers = ({ localize, productCarousel }: PageBuilder): PageRow =>
  productCarousel('bestsellers', localize('Bestsellers', 'الأكثر مبيعاً'));

/**
 * Bedding and towels live under 'mattresses' and 'bath', outside the 'decor/textiles' path that
 * the "View all" link opens. Their tiles are therefore the row's only way to those two lists.
 */
const textiles = ({ localize, productImage, categoryTile, viewAll }: PageBuilder): PageRow => ({
  type: 'ImageScrollerWithPadding',
  rowName: 'textiles',
  title: localize('Change the fabrics, change the room', 'غيّر الأقمشة يتغير المكان'),
  viewAll: viewAll('decor/textiles', localize('Home Textiles', 'منسوجات منزلية')),
  gridSizeMobile: 3,
  rowSpan: 1,
  rowStyleJson: { app: { innerContainer: { backgroundColor: 'rgb(251,245,236)' } } },
  widgets: [
    categoryTile(
      productImage('cushion', 'mustard'),
      'decor/textiles/cushions',
      'Cushions',
      'وسائد',
    ),
    categoryTile(productImage('curtain', 'sage'), 'decor/textiles/curtains', 'Curtains', 'ستائر'),
    categoryTile(productImage('carpet', 'navy'), 'decor/textiles/carpets', 'Carpets', 'سجاد'),
    categoryTile(
      productImage('bedding', 'terracotta'),
      'mattresses/linen/sets',
      'Bedding',
      'مفارش',
    ),
    categoryTile(productImage('towel-set', 'sage'), 'bath/textiles/towels', 'Towels', 'مناشف'),
  ],
});

/** Nested rows: two half-width columns, followed by three images of a third each. */
const evenings = ({
  localize,
  room,
  widget,
  productWidget,
  linkToProduct,
}: PageBuilder): PageRow => ({
  type: 'WidgetWithInnerRows',
  rowName: 'two-and-three',
  title: localize('Made for evenings', 'لأجمل الأمسيات'),
  widgets: [
    {
      widgetName: 'left-half',
      columnSizeMobile: 6,
      columnSizeTab: 6,
      innerRows: [
        toInnerRow({
          type: 'BannerCarousel',
          rowName: 'evening-rooms',
          isAutoPlay: true,
          isLooping: true,
          autoPlayInterval: 4000,
          showPaginationOnBannerOnly: true,
          widgets: [
            widget('evening-living', room('living-teal', 'square'), {
              title: localize('Living room in the evening', 'غرفة المعيشة في المساء'),
              ...linkToList('furniture/living-room'),
            }),
            widget('evening-bedroom', room('bedroom-navy', 'square'), {
              title: localize('Bedroom in the evening', 'غرفة النوم في المساء'),
              ...linkToList('furniture/bedroom'),
            }),
          ],
        }),
      ],
    },
    {
      widgetName: 'right-half',
      columnSizeMobile: 6,
      columnSizeTab: 6,
      innerRows: [
        toInnerRow({
          type: 'ImageGrid',
          rowName: 'evening-pieces',
          gridSizeMobile: 2,
          widgets: [
            ['floor-lamp', 'brass'],
            ['armchair', 'teal'],
            ['table-lamp', 'terracotta'],
            ['cushion', 'rust'],
          ].map(([kind = '', finish = '']) =>
            productWidget('evening', kind, finish, {
              columnSizeMobile: 6,
              columnSizeTab: 6,
              ...linkToProduct(kind, finish),
            }),
          ),
        }),
      ],
    },
    ...[
      ['pendant-lamp', 'rattan', 'decor/lighting/pendants'],
      ['mirror', 'brass', 'decor/accents/mirrors'],
      ['vase', 'sage', 'decor/accents/vases'],
    ].map(([kind = '', finish = '', link = '']) =>
      productWidget('third', kind, finish, {
        columnSizeMobile: 4,
        columnSizeTab: 4,
        ...linkToList(link),
      }),
    ),
  ],
});

/**
 * Only the background gradient is set here; as with the bestsellers, no products are passed.
 */
const newIn = ({ localize, productCarousel }: PageBuilder): PageRow =>
  productCarousel('new-in', localize('New in', 'وصل حديثاً'), {
    widgetContainerGradientStyleMobile: { background: { colors: ['#FFFFFF', '#F3EDE2'] } },
  });

/**
 * The same category path serves as row key, "View all" target and product source. Change all three
 * together, or the link will open a different list from the one the row samples.
 */
const accents = ({ localize, productCarousel, productsOf, viewAll }: PageBuilder): PageRow =>
  productCarousel('decor/accents', localize('Little luxuries', 'لمسات صغيرة'), {
    viewAll: viewAll('decor/accents', localize('Accents', 'قطع ديكور')),
    csProducts: productsOf('decor/accents', 12),
  });

/**
 * The stores link is built from the request context, so this row cannot be a shared constant like
 * the update prompt. Its two banners stack at one per line on phones and sit side by side at two
 * per line on tablets.
 */
const services = (
  { localize, banner, widget, linkToProduct }: PageBuilder,
  context: RequestContext,
): PageRow => ({
  type: 'ImageGrid',
  rowName: 'services',
  gridSizeMobile: 1,
  gridSizeTab: 2,
  widgets: [
    widget('gift-card', banner('gift-card', 'wide'), {
      title: localize('Gift cards', 'بطاقات الهدايا'),
      ...linkToProduct('gift-card', 'gold'),
    }),
    widget('stores', banner('stores', 'wide'), {
      title: localize('Visit our stores', 'تفضّل بزيارة متاجرنا'),
      ...linkToWebPage(websiteUrl(context, 'stores')),
    }),
  ],
});
