import type { PageRow } from '#/core/records/content';

import type { Text } from '../../shop/types';
import { text } from '../text';
import { toInnerRow, linkToList } from './pageBuilder';
import type { PageBuilder } from './pageBuilder';

/** Pages that banners and links lead to, by the id in their address. */
export const landingPages: Record<string, { title: Text; rows(kit: PageBuilder): PageRow[] }> = {
  'summer-sale': {
    title: text('Summer Sale', 'تخفيضات الصيف'),
    rows: (kit) => [
      head(kit, 'summer-sale', {
        countDownTimerEndDate: kit.flashSale.endDate,
        countDownTimerPosition: 'Bottom Right',
        widgetStyleJson: { app: { timer: { color: '#FFFFFF', backgroundColor: '#B4553A' } } },
        ...linkToList('sale'),
      }),
      howMuchOff(kit),
      products(kit, 'flash-sale', 'Ends tomorrow', 'تنتهي غداً', {
        countDownTimerEndDate: kit.flashSale.endDate,
      }),
      products(kit, 'sale', '25% off or more', 'خصم الربع وأكثر'),
      products(kit, 'outdoor', 'For the terrace', 'للشرفة'),
    ],
  },
  'new-home': {
    title: text('New Home Checklist', 'قائمة البيت الجديد'),
    rows: (kit) => [
      firstThings(kit),
      products(kit, 'furniture/bedroom', 'First night: the bed', 'الليلة الأولى: السرير', {
        backgroundImageMobile: kit.room('bedroom-oatmeal', 'square'),
        rowStyleJson: {
          app: { container: { paddingVertical: 8 }, imageBackground: { opacity: 0.5 } },
        },
      }),
      firstMorning(kit),
      products(kit, 'furniture/living-room', 'First guests: the sofa', 'أول ضيوف: الكنبة'),
      products(kit, 'decor/lighting', 'First evening: the lamps', 'المساء الأول: المصابيح'),
    ],
  },
  'better-sleep': {
    title: text('Better Sleep', 'نوم أفضل'),
    rows: (kit) => [
      head(kit, 'better-sleep', linkToList('mattresses')),
      {
        type: 'ContainBanner',
        rowName: 'bed-film',
        title: kit.localize('The bed from every angle', 'السرير من كل الجهات'),
        widgets: [
          kit.widget('bed-film', kit.productImage('bed', 'oatmeal'), {
            title: kit.localize('Shop the bed', 'شاهد السرير'),
            mobileVideoUrl: kit.videoUrl('/media/videos/bed-oatmeal.mp4'),
            isRepeat: true,
            ...kit.linkToProduct('bed', 'oatmeal'),
          }),
        ],
      },
      products(kit, 'mattresses/mattresses', 'Mattresses', 'مراتب'),
      {
        type: 'ContainBanner',
        rowName: 'bedroom-film',
        title: kit.localize('Good night', 'تصبح على خير'),
        widgetContainerStyleApp: { marginHorizontal: 60 },
        widgets: [
          kit.widget('bedroom-film', kit.room('bedroom-navy', 'tall'), {
            title: kit.localize('A bedroom in navy', 'غرفة نوم كحلية'),
            mobileVideoUrl: kit.videoUrl('/media/videos/bedroom-navy.mp4'),
            isRepeat: true,
            enableMuteButtonForVideo: true,
            ...linkToList('furniture/bedroom'),
          }),
        ],
      },
      bedOrChair(kit),
      products(kit, 'mattresses/linen', 'Pillows and linen', 'مخدات ومفارش'),
      wayOn(kit),
    ],
  },
};

const head = (kit: PageBuilder, name: string, target: object): PageRow => ({
  type: 'BannerCarousel',
  rowName: `${name}-head`,
  hidePaginationDots: true,
  widgets: [kit.linkedBanner(name, 'wide', target)],
});

const products = (kit: PageBuilder, list: string, en: string, ar: string, more?: PageRow) =>
  kit.productCarousel(list, kit.localize(en, ar), more);

/** The largest savings end first. */
const howMuchOff = ({ localize, widget, productImage, flashSale }: PageBuilder): PageRow => ({
  type: 'ImageScroller',
  rowName: 'sale-steps',
  title: localize('Shop by discount', 'كم الخصم؟'),
  gridSizeMobile: 2,
  widgets: (
    [
      ['corner-sofa', 'olive', 40],
      ['outdoor-set', 'rattan', 30],
      ['cookware', 'black', 20],
    ] as const
  ).map(([kind, finish, off]) =>
    widget(`off-${off}`, productImage(kind, finish), {
      title: localize(`${off}% off or more`, `خصم من ${off}%`),
      countDownTimerEndDate: off === 40 ? flashSale.endDate : undefined,
      countDownTimerPosition: 'Bottom Right',
      ...linkToList(`sale?ft_discount=gte${off}&order=discount&dir=desc`),
    }),
  ),
});

/** In Arabic the slides are read from the right: the first one stands last. */
function firstThings({
  localize,
  widget,
  room,
  viewAll,
  button,
  linkToLandingPage,
}: PageBuilder): PageRow {
  const isArabic = localize('en', 'ar') === 'ar';
  const slides = [
    widget('design-help', room('living-sand', 'wide'), {
      title: localize('A plan', 'مخطط'),
      buttons: [
        button('Free design advice', 'استشارة تصميم مجانية', 'Popup', '/enquiry?leadType=design'),
      ],
    }),
    widget('first-bed', room('bedroom-navy', 'wide'), {
      title: localize('A bed', 'سرير'),
      buttons: [
        button(
          'Better sleep',
          'نوم أفضل',
          'Landing Page',
          linkToLandingPage('better-sleep').targetLink,
        ),
      ],
    }),
    widget('first-table', room('dining-oak', 'wide'), {
      title: localize('A table', 'طاولة'),
      ...linkToList('furniture/dining'),
    }),
  ];
  return {
    type: 'BannerCarousel',
    rowName: 'first-things',
    title: localize('First things first', 'الأهم أولاً'),
    viewAll: viewAll('furniture', localize('Furniture', 'أثاث')),
    isAutoPlay: true,
    autoPlayInterval: 6000,
    isLooping: true,
    isRTL: isArabic,
    widgets: isArabic ? slides.toReversed() : slides,
  };
}

/** Rows of three kinds beside and below each other inside one. */
const firstMorning = (kit: PageBuilder): PageRow => ({
  type: 'WidgetWithInnerRows',
  rowName: 'first-morning',
  title: kit.localize('First morning: the kitchen', 'الصباح الأول: المطبخ'),
  widgets: [
    {
      widgetName: 'kitchen-goods',
      columnSizeMobile: 12,
      columnSizeTab: 12,
      innerRows: [
        toInnerRow(kit.productCarousel('kitchen', '', { viewAll: undefined })),
        toInnerRow({
          type: 'ContainBanner',
          rowName: 'kitchen-room',
          widgets: [
            kit.widget('kitchen-room', kit.room('kitchen', 'wide'), {
              title: kit.localize('Shop the whole kitchen', 'المطبخ كله'),
              ...linkToList('kitchen'),
            }),
          ],
        }),
        toInnerRow({
          type: 'ImageScroller',
          rowName: 'kitchen-table',
          widgets: [
            kit.categoryTile(
              kit.productImage('dinner-set', 'white'),
              'kitchen/tableware',
              'Plates',
              'أطباق',
            ),
            kit.categoryTile(
              kit.productImage('cookware', 'sage'),
              'kitchen/cooking',
              'Pots',
              'قدور',
            ),
            kit.categoryTile(
              kit.productImage('bar-stool', 'black'),
              'furniture/dining/chairs',
              'Stools',
              'كراسي',
            ),
            kit.categoryTile(
              kit.productImage('pendant-lamp', 'black'),
              'decor/lighting',
              'Lamps',
              'مصابيح',
            ),
          ],
        }),
      ],
    },
  ],
});

/** The bed fills most of the picture, the chair beside it the rest; its link says what it opens. */
const bedOrChair = ({ localize, widget, room, linkToProduct }: PageBuilder): PageRow => ({
  type: 'BannerCarousel',
  rowName: 'bed-or-chair',
  widgets: [
    widget('bed-or-chair', room('bedroom-navy', 'wide'), {
      title: localize(
        'Shop beds, or the chair next to this one',
        'أسرّة، والكرسي المجاور لهذا السرير',
      ),
      ...linkToList('furniture/bedroom/beds'),
      targetLink2: `${linkToProduct('armchair', 'rust').targetLink}?targetMode=PDP`,
      targetLinkPercentage: 75,
      targetLink2Percentage: 25,
    }),
  ],
});

const wayOn = ({ localize, widget, room, linkToLandingPage }: PageBuilder): PageRow => ({
  type: 'ImageGrid',
  rowName: 'way-on',
  gridSizeMobile: 2,
  widgets: [
    widget('to-sale', room('living-teal', 'square'), {
      title: localize('Summer Sale', 'تخفيضات الصيف'),
      ...linkToLandingPage('summer-sale'),
    }),
    widget('to-home', room('living-sand', 'square'), {
      title: localize('Back to home', 'العودة إلى الصفحة الأولى'),
      targetMode: 'Home',
    }),
  ],
});
