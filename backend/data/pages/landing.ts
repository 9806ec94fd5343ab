/*
 * Describes the landing pages as data: a title in both languages and a function that makes the
 * rows for one request. The page builder passed to that function knows the country and language,
 * so the same definition serves all versions of a page. Short helpers further down make the rows
 * that repeat or are too long to write in place. List paths such as 'furniture/bedroom' choose the
 * products of a carousel and are also its row name and the target of its "View All" button.
 */
import type { PageRow } from '#/core/records/content';

import type { Text } from '../../shop/types';
import { text } from '../text';
import { toInnerRow, linkToList } from './pageBuilder';
import type { PageBuilder } from './pageBuilder';

/**
 * The title keeps both languages because buildPage uses the English one as the page name and the
 * one in the requested language as the page title. Rows are a function, since their texts,
 * products and links depend on the request.
 */
interface LandingPage {
  title: Text;
  rows(builder: PageBuilder): PageRow[];
}

/** By page ID. */
export const landingPages: Record<string, LandingPage> = {
  'summer-sale': {
    title: text('Summer Sale', 'تخفيضات الصيف'),
    // The helpers called here are constants declared further down. That works because this
    // function runs only when a page is requested, after the whole module has loaded; calling it
    // while landingPages is being created would throw. The header, the 40% tile and the flash sale
    // carousel take their end date from the same builder.flashSale, so their countdowns agree.
    rows: (builder) => [
      createHeader(builder, 'summer-sale', {
        countDownTimerEndDate: builder.flashSale.endDate,
        countDownTimerPosition: 'Bottom Right',
        widgetStyleJson: { app: { timer: { color: '#FFFFFF', backgroundColor: '#B4553A' } } },
        ...linkToList('sale'),
      }),
      discounts(builder),
      products(builder, 'flash-sale', 'Ends tomorrow', 'تنتهي غداً', {
        countDownTimerEndDate: builder.flashSale.endDate,
      }),
      products(builder, 'sale', '25% off or more', 'خصم الربع وأكثر'),
      products(builder, 'outdoor', 'For the terrace', 'للشرفة'),
    ],
  },
  'new-home': {
    title: text('New Home Checklist', 'قائمة البيت الجديد'),
    // The last argument of the bedroom carousel is merged over the finished row, so it adds a
    // background image and styles while the products, title and "View All" button stay as they
    // are.
    rows: (builder) => [
      firstThings(builder),
      products(builder, 'furniture/bedroom', 'First night: the bed', 'الليلة الأولى: السرير', {
        backgroundImageMobile: builder.room('bedroom-oatmeal', 'square'),
        rowStyleJson: {
          app: { container: { paddingVertical: 8 }, imageBackground: { opacity: 0.5 } },
        },
      }),
      firstMorning(builder),
      products(builder, 'furniture/living-room', 'First guests: the sofa', 'أول ضيوف: الكنبة'),
      products(builder, 'decor/lighting', 'First evening: the lamps', 'المساء الأول: المصابيح'),
    ],
  },
  'better-sleep': {
    title: text('Better Sleep', 'نوم أفضل'),
    // Both film widgets pass a still image as their media and add the video as a separate field,
    // so each has an image as well as a video. The spread link comes last and decides what a tap
    // opens: the product for the first film, the bedroom list for the second. In bedOrChair, one
    // widget has two links, and their shares of 75 and 25 add up to 100.
    rows: (builder) => [
      createHeader(builder, 'better-sleep', linkToList('mattresses')),
      {
        type: 'ContainBanner',
        rowName: 'bed-film',
        title: builder.localize('The bed from every angle', 'السرير من كل الجهات'),
        widgets: [
          builder.widget('bed-film', builder.productImage('bed', 'oatmeal'), {
            title: builder.localize('Shop the bed', 'شاهد السرير'),
            mobileVideoUrl: builder.videoUrl('/media/videos/bed-oatmeal.mp4'),
            isRepeat: true,
            ...builder.linkToProduct('bed', 'oatmeal'),
          }),
        ],
      },
      products(builder, 'mattresses/mattresses', 'Mattresses', 'مراتب'),
      {
        type: 'ContainBanner',
        rowName: 'bedroom-film',
        title: builder.localize('Good night', 'تصبح على خير'),
        widgetContainerStyleApp: { marginHorizontal: 60 },
        widgets: [
          builder.widget('bedroom-film', builder.room('bedroom-navy', 'tall'), {
            title: builder.localize('A bedroom in navy', 'غرفة نوم كحلية'),
            mobileVideoUrl: builder.videoUrl('/media/videos/bedroom-navy.mp4'),
            isRepeat: true,
            enableMuteButtonForVideo: true,
            ...linkToList('furniture/bedroom'),
          }),
        ],
      },
      bedOrChair(builder),
      products(builder, 'mattresses/linen', 'Pillows and linen', 'مخدات ومفارش'),
      moreLinks(builder),
    ],
  },
};

/**
 * The name is used three times: for the row name, for the widget name and to find the banner’s
 * image and headline, so it has to match a banner. The target may hold more than a link: the
 * summer sale also passes its timer and styles through it. Because its type is just object, the
 * compiler doesn’t check the names of those fields.
 */
const createHeader = (builder: PageBuilder, name: string, target: object): PageRow => ({
  type: 'BannerCarousel',
  rowName: `${name}-head`,
  hidePaginationDots: true,
  widgets: [builder.linkedBanner(name, 'wide', target)],
});

/**
 * Overrides replace whole fields of the row, without merging nested ones. Passing a new viewAll,
 * for example, drops the default button entirely.
 */
const products = (
  builder: PageBuilder,
  list: string,
  en: string,
  ar: string,
  overrides?: PageRow,
) => builder.productCarousel(list, builder.localize(en, ar), overrides);

/** Links to the sale by discount. Only the largest discount has a countdown. */
const discounts = ({ localize, widget, productImage, flashSale }: PageBuilder): PageRow => ({
  type: 'ImageScroller',
  rowName: 'sale-steps',
  title: localize('Shop by discount', 'تسوّق حسب الخصم'),
  gridSizeMobile: 2,
  widgets: (
    [
      ['corner-sofa', 'olive', 40],
      ['outdoor-set', 'rattan', 30],
      ['cookware', 'black', 20],
    ] as const
  ).map(([kind, finish, percent]) =>
    widget(`off-${percent}`, productImage(kind, finish), {
      title: localize(`${percent}% off or more`, `خصم ${percent}% أو أكثر`),
      countDownTimerEndDate: percent === 40 ? flashSale.endDate : undefined,
      countDownTimerPosition: 'Bottom Right',
      ...linkToList(`sale?ft_discount=gte${percent}&order=discount&dir=desc`),
    }),
  ),
});

/** In Arabic, the slides are in reverse order, starting with the last one. */
function firstThings({
  localize,
  widget,
  room,
  viewAll,
  button,
  linkToLandingPage,
}: PageBuilder): PageRow {
  // The builder has no language field, so the language is read from which of the two arguments
  // localize returns.
  const isArabic = localize('en', 'ar') === 'ar';
  // Written in English reading order: plan, bed, table. The first two slides have a button and
  // therefore no link of their own, while the table links as a whole. The button for better sleep
  // takes only the targetLink of linkToLandingPage, as that ID includes the country suffix where
  // one is needed; its mode is passed separately and has to name the same kind of target.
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
  // The direction flag and the order of the slides both depend on isArabic and have to change
  // together. An Arabic request gets table, bed, plan with isRTL set; an English one gets plan,
  // bed, table without it. toReversed returns a new array and leaves slides as it was.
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

/** Three types of rows nested in one. */
const firstMorning = (builder: PageBuilder): PageRow => ({
  type: 'WidgetWithInnerRows',
  rowName: 'first-morning',
  title: builder.localize('First morning: the kitchen', 'الصباح الأول: المطبخ'),
  widgets: [
    {
      widgetName: 'kitchen-goods',
      columnSizeMobile: 12,
      columnSizeTab: 12,
      innerRows: [
        toInnerRow(builder.productCarousel('kitchen', '', { viewAll: undefined })),
        toInnerRow({
          type: 'ContainBanner',
          rowName: 'kitchen-room',
          widgets: [
            builder.widget('kitchen-room', builder.room('kitchen', 'wide'), {
              title: builder.localize('Shop the whole kitchen', 'المطبخ كله'),
              ...linkToList('kitchen'),
            }),
          ],
        }),
        toInnerRow({
          type: 'ImageScroller',
          rowName: 'kitchen-table',
          widgets: [
            builder.categoryTile(
              builder.productImage('dinner-set', 'white'),
              'kitchen/tableware',
              'Plates',
              'أطباق',
            ),
            builder.categoryTile(
              builder.productImage('cookware', 'sage'),
              'kitchen/cooking',
              'Pots',
              'قدور',
            ),
            builder.categoryTile(
              builder.productImage('bar-stool', 'black'),
              'furniture/dining/chairs',
              'Stools',
              'كراسي',
            ),
            builder.categoryTile(
              builder.productImage('pendant-lamp', 'black'),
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

/** A split banner of unequal parts. The second link specifies its own target mode. */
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

/**
 * The sale link goes through linkToLandingPage, so it stays in the country of the current page:
 * summer-sale for ae, summer-sale-qa for qa. The home link has only a mode and no target, so it
 * needs no ID for each country.
 */
const moreLinks = ({ localize, widget, room, linkToLandingPage }: PageBuilder): PageRow => ({
  type: 'ImageGrid',
  rowName: 'way-on',
  gridSizeMobile: 2,
  widgets: [
    widget('to-sale', room('living-teal', 'square'), {
      title: localize('Summer Sale', 'تخفيضات الصيف'),
      ...linkToLandingPage('summer-sale'),
    }),
    widget('to-home', room('living-sand', 'square'), {
      title: localize('Back to home', 'العودة إلى الرئيسية'),
      targetMode: 'Home',
    }),
  ],
});
