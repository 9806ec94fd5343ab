import type { PageRow, PageWidget } from '#/core/records/content';

import type { Call } from '../../frame/call';
import { inner, toEnquiry, toList, toWebPage } from './kit';
import type { PageKit } from './kit';

/** The first page of the shop, the same in each country but for its offers. */
export function homePage(kit: PageKit, call: Call): PageRow[] {
  return [
    hero(kit),
    ...(call.country === 'om' ? [newApp] : []),
    departments(kit),
    shortOffers(kit),
    delivery(kit, call),
    rooms(kit),
    bestsellers(kit),
    textiles(kit),
    studioAndSleep(kit),
    newIn(kit),
    smallThings(kit),
    services(kit, call),
    ...notForShoppers(kit),
  ];
}

const hero = (kit: PageKit): PageRow => ({
  type: 'BannerCarousel',
  rowName: 'hero',
  isLooping: true,
  isAutoPlay: true,
  autoPlayInterval: 8000,
  isRTL: false,
  showPaginationOnBannerOnly: true,
  widgets: slides(kit),
});

const slides = ({ say, banner, widget, film, button, ...to }: PageKit): PageWidget[] => [
  widget('summer-sale', banner('summer-sale', 'tall'), {
    title: say('Summer Sale', 'تخفيضات الصيف'),
    ...to.toLanding('summer-sale'),
  }),
  widget('living-film', banner('living-film', 'tall'), {
    title: say('The new living room', 'غرفة المعيشة الجديدة'),
    mobileVideoUrl: film('/media/videos/living-sand.mp4'),
    enableMuteButtonForVideo: true,
    buttons: [
      button('The sofa', 'الكنبة', 'PDP', to.productPage('sofa', 'sand').targetLink ?? ''),
      button('The whole room', 'الغرفة كلها', 'PLP', 'furniture/living-room'),
    ],
  }),
  // One picture of two rooms: each half has its own link.
  widget('sofa-or-bed', banner('sofa-or-bed', 'tall'), {
    title: say('Sofas and Beds', 'كنب وأسرّة'),
    ...toList('furniture/living-room/sofas'),
    targetLink2: 'furniture/bedroom/beds',
    targetLinkPercentage: 50,
    targetLink2Percentage: 50,
  }),
  widget('outdoor', banner('outdoor', 'tall'), {
    title: say('Terrace season', 'موسم الشرفة'),
    buttons: [button('Shop outdoor', 'تسوق الأثاث الخارجي', 'PLP', 'outdoor')],
  }),
];

/** The stores of Oman have the next version of the app already. */
const newApp: PageRow = { type: 'AppForceUpdateWidget', rowName: 'new-app' };

const departments = ({ say, piece, door }: PageKit): PageRow => ({
  type: 'ImageScroller',
  rowName: 'departments',
  title: say('Shop by category', 'تسوق حسب الفئة'),
  gridSizeMobile: 4,
  gridSizeTab: 8,
  rowSpan: 2,
  widgets: [
    door(piece('sofa', 'teal'), 'furniture/living-room/sofas', 'Sofas', 'كنب'),
    door(piece('bed', 'oatmeal'), 'furniture/bedroom/beds', 'Beds', 'أسرّة'),
    door(piece('dining-table', 'oak'), 'furniture/dining', 'Dining', 'السفرة'),
    door(piece('mattress', 'white'), 'mattresses', 'Mattresses', 'مراتب'),
    door(piece('wardrobe', 'white'), 'furniture/bedroom/wardrobes', 'Wardrobes', 'خزائن'),
    door(piece('armchair', 'mustard'), 'furniture/living-room/armchairs', 'Armchairs', 'كراسي'),
    door(piece('floor-lamp', 'brass'), 'decor/lighting', 'Lighting', 'إضاءة'),
    door(piece('carpet', 'rust'), 'decor/textiles/carpets', 'Carpets', 'سجاد'),
    door(piece('desk', 'oak'), 'furniture/office', 'Office', 'المكتب'),
    door(piece('plant', 'olive-tree'), 'decor/accents', 'Décor', 'ديكور'),
    door(piece('outdoor-set', 'rattan'), 'outdoor', 'Outdoor', 'أثاث خارجي'),
    door(piece('cookware', 'sage'), 'kitchen', 'Kitchen', 'المطبخ'),
  ],
});

const shortOffers = ({ say, shelf, goodsOf, flashSale }: PageKit): PageRow =>
  shelf('flash-sale', say('Flash Sale', 'تخفيضات خاطفة'), {
    countDownTimerEndDate: flashSale.endDate,
    rowStyleJson: { app: { timer: { color: '#FFFFFF', backgroundColor: '#D12E27' } } },
    csProducts: [...goodsOf('flash-sale'), ...goodsOf('sale', 8)].filter(
      ({ product }, at, all) => all.findIndex((each) => each.product.id === product.id) === at,
    ),
  });

const delivery = ({ poster, toLanding }: PageKit, { country }: Call): PageRow => ({
  type: 'ContainBanner',
  rowName: 'delivery',
  isAutoPlay: true,
  isLooping: true,
  autoPlayInterval: 6000,
  widgetContainerStyleApp: { marginHorizontal: 12 },
  widgets: [
    ...(country === 'ae' ? [poster('next-day', 'wide', toList('bestsellers'))] : []),
    poster('free-assembly', 'wide', toLanding('new-home')),
    poster('coupon-welcome', 'wide', toList('sale')),
  ],
});

const rooms = ({ say, room, widget, door }: PageKit): PageRow => ({
  type: 'ImageGrid',
  rowName: 'rooms',
  title: say('Shop by room', 'تسوق حسب الغرفة'),
  gridSizeMobile: 2,
  gridSizeTab: 4,
  widgets: [
    door(room('living-sand', 'square'), 'furniture/living-room', 'Living room', 'غرفة المعيشة'),
    door(room('bedroom-oatmeal', 'square'), 'furniture/bedroom', 'Bedroom', 'غرفة النوم'),
    door(room('dining-oak', 'square'), 'furniture/dining', 'Dining room', 'غرفة السفرة'),
    door(room('office-white', 'square'), 'furniture/office', 'Home office', 'المكتب المنزلي'),
    door(room('outdoor', 'square'), 'outdoor', 'Terrace', 'الشرفة'),
    widget('design-help', room('living-teal', 'square'), {
      title: say('Free design help', 'استشارة تصميم مجانية'),
      ...toEnquiry('design'),
    }),
  ],
});

const bestsellers = ({ say, shelf }: PageKit): PageRow =>
  shelf('bestsellers', say('Bestsellers', 'الأكثر مبيعاً'));

const textiles = ({ say, piece, door, viewAll }: PageKit): PageRow => ({
  type: 'ImageScrollerWithPadding',
  rowName: 'textiles',
  title: say('Change the fabrics, change the room', 'غيّر الأقمشة يتغير المكان'),
  viewAll: viewAll('decor/textiles', say('Home Textiles', 'منسوجات منزلية')),
  gridSizeMobile: 3,
  rowSpan: 1,
  rowStyleJson: { app: { innerContainer: { backgroundColor: 'rgb(251,245,236)' } } },
  widgets: [
    door(piece('cushion', 'mustard'), 'decor/textiles/cushions', 'Cushions', 'وسائد'),
    door(piece('curtain', 'sage'), 'decor/textiles/curtains', 'Curtains', 'ستائر'),
    door(piece('carpet', 'navy'), 'decor/textiles/carpets', 'Carpets', 'سجاد'),
    door(piece('bedding', 'terracotta'), 'mattresses/linen/sets', 'Bedding', 'مفارش'),
    door(piece('towel-set', 'sage'), 'bath/textiles/towels', 'Towels', 'مناشف'),
  ],
});

/** Half a line for each of two rows, then three thirds. */
const studioAndSleep = ({ say, room, widget, picture, productPage }: PageKit): PageRow => ({
  type: 'WidgetWithInnerRows',
  rowName: 'two-and-three',
  title: say('Made for evenings', 'لأجمل الأمسيات'),
  widgets: [
    {
      widgetName: 'left-half',
      columnSizeMobile: 6,
      columnSizeTab: 6,
      innerRows: [
        inner({
          type: 'BannerCarousel',
          rowName: 'evening-rooms',
          isAutoPlay: true,
          isLooping: true,
          autoPlayInterval: 4000,
          showPaginationOnBannerOnly: true,
          widgets: [
            widget('evening-living', room('living-teal', 'square'), {
              title: say('Living room in the evening', 'غرفة المعيشة في المساء'),
              ...toList('furniture/living-room'),
            }),
            widget('evening-bedroom', room('bedroom-navy', 'square'), {
              title: say('Bedroom in the evening', 'غرفة النوم في المساء'),
              ...toList('furniture/bedroom'),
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
        inner({
          type: 'ImageGrid',
          rowName: 'evening-pieces',
          gridSizeMobile: 2,
          widgets: [
            ['floor-lamp', 'brass'],
            ['armchair', 'teal'],
            ['table-lamp', 'terracotta'],
            ['cushion', 'rust'],
          ].map(([kind = '', finish = '']) =>
            picture('evening', kind, finish, {
              columnSizeMobile: 6,
              columnSizeTab: 6,
              ...productPage(kind, finish),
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
      picture('third', kind, finish, {
        columnSizeMobile: 4,
        columnSizeTab: 4,
        ...toList(link),
      }),
    ),
  ],
});

const newIn = ({ say, shelf }: PageKit): PageRow =>
  shelf('new-in', say('New in', 'وصل حديثاً'), {
    widgetContainerGradientStyleMobile: { background: { colors: ['#FFFFFF', '#F3EDE2'] } },
  });

const smallThings = ({ say, shelf, goodsOf, viewAll }: PageKit): PageRow =>
  shelf('decor/accents', say('Little luxuries', 'لمسات صغيرة'), {
    viewAll: viewAll('decor/accents', say('Accents', 'قطع ديكور')),
    csProducts: goodsOf('decor/accents', 12),
  });

const services = (
  { say, banner, widget, productPage }: PageKit,
  { origin, country, language }: Call,
): PageRow => ({
  type: 'ImageGrid',
  rowName: 'services',
  gridSizeMobile: 1,
  gridSizeTab: 2,
  widgets: [
    widget('gift-card', banner('gift-card', 'wide'), {
      title: say('Gift cards', 'بطاقات الهدايا'),
      ...productPage('gift-card', 'gold'),
    }),
    widget('stores', banner('stores', 'wide'), {
      title: say('Visit our stores', 'تفضّل بزيارة متاجرنا'),
      ...toWebPage(`${origin}/web/${country}/${language}/stores`),
    }),
  ],
});

/** What editors have switched off, what is over, and what only a newer app can draw. */
const notForShoppers = ({ say, banner, widget, flashSale, toLanding }: PageKit): PageRow[] => [
  {
    type: 'ContainBanner',
    rowName: 'next-season',
    isDisplayInMobile: false,
    widgets: [widget('next-season', banner('free-assembly', 'wide'), toLanding('new-home'))],
  },
  {
    type: 'ContainBanner',
    rowName: 'last-weekend',
    title: say('Last weekend only', 'نهاية الأسبوع الماضي فقط'),
    countDownTimerEndDate: flashSale.startDate,
    widgets: [widget('last-weekend', banner('summer-sale', 'wide'), toList('sale'))],
  },
  { type: 'RoomPlanner', rowName: 'room-planner' },
];
