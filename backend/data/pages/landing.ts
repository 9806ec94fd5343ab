import type { PageRow } from '#/core/records/content';

import type { Text } from '../../shop/types';
import { text } from '../text';
import { inner, toList } from './kit';
import type { PageKit } from './kit';

/** Pages that banners and links lead to, by the id in their address. */
export const landingPages: Record<string, { title: Text; rows(kit: PageKit): PageRow[] }> = {
  'summer-sale': {
    title: text('Summer Sale', 'تخفيضات الصيف'),
    rows: (kit) => [
      head(kit, 'summer-sale', {
        countDownTimerEndDate: kit.flashSale.endDate,
        countDownTimerPosition: 'Bottom Right',
        widgetStyleJson: { app: { timer: { color: '#FFFFFF', backgroundColor: '#B4553A' } } },
        ...toList('sale'),
      }),
      howMuchOff(kit),
      products(kit, 'flash-sale', 'Ends tomorrow', 'تنتهي غداً', {
        countDownTimerEndDate: kit.flashSale.endDate,
      }),
      products(kit, 'sale', 'A quarter off, and more', 'خصم الربع وأكثر'),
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
      head(kit, 'better-sleep', toList('mattresses')),
      {
        type: 'ContainBanner',
        rowName: 'bed-film',
        title: kit.say('A bed from all sides', 'السرير من كل الجهات'),
        widgets: [
          kit.widget('bed-film', kit.piece('bed', 'oatmeal'), {
            title: kit.say('See the bed', 'شاهد السرير'),
            mobileVideoUrl: kit.film('/media/videos/bed-oatmeal.mp4'),
            isRepeat: true,
            ...kit.productPage('bed', 'oatmeal'),
          }),
        ],
      },
      products(kit, 'mattresses/mattresses', 'Mattresses', 'مراتب'),
      {
        type: 'ContainBanner',
        rowName: 'bedroom-film',
        title: kit.say('Good night', 'تصبح على خير'),
        widgetContainerStyleApp: { marginHorizontal: 60 },
        widgets: [
          kit.widget('bedroom-film', kit.room('bedroom-navy', 'tall'), {
            title: kit.say('A bedroom in navy', 'غرفة نوم كحلية'),
            mobileVideoUrl: kit.film('/media/videos/bedroom-navy.mp4'),
            isRepeat: true,
            enableMuteButtonForVideo: true,
            ...toList('furniture/bedroom'),
          }),
        ],
      },
      bedOrChair(kit),
      products(kit, 'mattresses/linen', 'Pillows and linen', 'مخدات ومفارش'),
      wayOn(kit),
    ],
  },
};

const head = (kit: PageKit, name: string, target: object): PageRow => ({
  type: 'BannerCarousel',
  rowName: `${name}-head`,
  hidePaginationDots: true,
  widgets: [kit.poster(name, 'wide', target)],
});

const products = (kit: PageKit, list: string, en: string, ar: string, more?: PageRow) =>
  kit.shelf(list, kit.say(en, ar), more);

/** The largest savings end first. */
const howMuchOff = ({ say, widget, piece, flashSale }: PageKit): PageRow => ({
  type: 'ImageScroller',
  rowName: 'sale-steps',
  title: say('How much off?', 'كم الخصم؟'),
  gridSizeMobile: 2,
  widgets: (
    [
      ['corner-sofa', 'olive', 40],
      ['outdoor-set', 'rattan', 30],
      ['cookware', 'black', 20],
    ] as const
  ).map(([kind, finish, off]) =>
    widget(`off-${off}`, piece(kind, finish), {
      title: say(`From ${off}% off`, `خصم من ${off}%`),
      countDownTimerEndDate: off === 40 ? flashSale.endDate : undefined,
      countDownTimerPosition: 'Bottom Right',
      ...toList(`sale?ft_discount=gte${off}&order=discount&dir=desc`),
    }),
  ),
});

/** In Arabic the slides are read from the right: the first one stands last. */
function firstThings({ say, widget, room, viewAll, button, toLanding }: PageKit): PageRow {
  const isArabic = say('en', 'ar') === 'ar';
  const slides = [
    widget('design-help', room('living-sand', 'wide'), {
      title: say('A plan', 'مخطط'),
      buttons: [
        button('Free design help', 'استشارة تصميم مجانية', 'Popup', '/enquiry?leadType=design'),
      ],
    }),
    widget('first-bed', room('bedroom-navy', 'wide'), {
      title: say('A bed', 'سرير'),
      buttons: [
        button('Better sleep', 'نوم أفضل', 'Landing Page', toLanding('better-sleep').targetLink),
      ],
    }),
    widget('first-table', room('dining-oak', 'wide'), {
      title: say('A table', 'طاولة'),
      ...toList('furniture/dining'),
    }),
  ];
  return {
    type: 'BannerCarousel',
    rowName: 'first-things',
    title: say('First things first', 'الأهم أولاً'),
    viewAll: viewAll('furniture', say('Furniture', 'أثاث')),
    isAutoPlay: true,
    autoPlayInterval: 6000,
    isLooping: true,
    isRTL: isArabic,
    widgets: isArabic ? slides.toReversed() : slides,
  };
}

/** Rows of three kinds beside and below each other inside one. */
const firstMorning = (kit: PageKit): PageRow => ({
  type: 'WidgetWithInnerRows',
  rowName: 'first-morning',
  title: kit.say('First morning: the kitchen', 'الصباح الأول: المطبخ'),
  widgets: [
    {
      widgetName: 'kitchen-goods',
      columnSizeMobile: 12,
      columnSizeTab: 12,
      innerRows: [
        inner(kit.shelf('kitchen', '', { viewAll: undefined })),
        inner({
          type: 'ContainBanner',
          rowName: 'kitchen-room',
          widgets: [
            kit.widget('kitchen-room', kit.room('kitchen', 'wide'), {
              title: kit.say('The whole kitchen', 'المطبخ كله'),
              ...toList('kitchen'),
            }),
          ],
        }),
        inner({
          type: 'ImageScroller',
          rowName: 'kitchen-table',
          widgets: [
            kit.door(kit.piece('dinner-set', 'white'), 'kitchen/tableware', 'Plates', 'أطباق'),
            kit.door(kit.piece('cookware', 'sage'), 'kitchen/cooking', 'Pots', 'قدور'),
            kit.door(kit.piece('bar-stool', 'black'), 'furniture/dining/chairs', 'Stools', 'كراسي'),
            kit.door(kit.piece('pendant-lamp', 'black'), 'decor/lighting', 'Lamps', 'مصابيح'),
          ],
        }),
      ],
    },
  ],
});

/** The bed fills most of the picture, the chair beside it the rest; its link says what it opens. */
const bedOrChair = ({ say, widget, room, productPage }: PageKit): PageRow => ({
  type: 'BannerCarousel',
  rowName: 'bed-or-chair',
  widgets: [
    widget('bed-or-chair', room('bedroom-navy', 'wide'), {
      title: say('Beds, and the chair beside this one', 'أسرّة، والكرسي المجاور لهذا السرير'),
      ...toList('furniture/bedroom/beds'),
      targetLink2: `${productPage('armchair', 'rust').targetLink}?targetMode=PDP`,
      targetLinkPercentage: 75,
      targetLink2Percentage: 25,
    }),
  ],
});

const wayOn = ({ say, widget, room, toLanding }: PageKit): PageRow => ({
  type: 'ImageGrid',
  rowName: 'way-on',
  gridSizeMobile: 2,
  widgets: [
    widget('to-sale', room('living-teal', 'square'), {
      title: say('Summer Sale', 'تخفيضات الصيف'),
      ...toLanding('summer-sale'),
    }),
    widget('to-home', room('living-sand', 'square'), {
      title: say('Back to the first page', 'العودة إلى الصفحة الأولى'),
      targetMode: 'Home',
    }),
  ],
});
