import type { PageRow } from '#/core/records/content';

import type { Text } from '../../shop/types';
import { text } from '../text';
import { toList } from './kit';
import type { PageKit } from './kit';

/** Pages that banners and links lead to, by the id in their address. */
export const landingPages: Record<string, { title: Text; rows(kit: PageKit): PageRow[] }> = {
  'summer-sale': {
    title: text('Summer Sale', 'تخفيضات الصيف'),
    rows: (kit) => [
      head(kit, 'summer-sale', toList('sale')),
      {
        type: 'ImageScroller',
        rowName: 'sale-steps',
        title: kit.say('How much off?', 'كم الخصم؟'),
        gridSizeMobile: 3,
        widgets: (
          [
            ['corner-sofa', 'olive', 40],
            ['outdoor-set', 'rattan', 30],
            ['cookware', 'black', 20],
          ] as const
        ).map(([kind, finish, off]) =>
          kit.widget(`off-${off}`, kit.piece(kind, finish), {
            title: kit.say(`From ${off}% off`, `خصم من ${off}٪`),
            ...toList(`sale?ft_discount=gte${off}&order=discount&dir=desc`),
          }),
        ),
      },
      products(kit, 'flash-sale', 'Ends tomorrow', 'تنتهي غداً', kit.flashSale.endDate),
      products(kit, 'sale', 'A quarter off, and more', 'خصم الربع وأكثر'),
      products(kit, 'outdoor', 'For the terrace', 'للشرفة'),
    ],
  },
  'new-home': {
    title: text('New Home Checklist', 'قائمة البيت الجديد'),
    rows: (kit) => [
      head(kit, 'free-assembly', toList('furniture')),
      products(kit, 'furniture/bedroom', 'First night: the bed', 'الليلة الأولى: السرير'),
      products(kit, 'kitchen', 'First morning: the kitchen', 'الصباح الأول: المطبخ'),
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
            enableMuteButtonForVideo: true,
            ...kit.productPage('bed', 'oatmeal'),
          }),
        ],
      },
      products(kit, 'mattresses/mattresses', 'Mattresses', 'مراتب'),
      products(kit, 'mattresses/linen', 'Pillows and linen', 'مخدات ومفارش'),
      {
        type: 'ContainBanner',
        rowName: 'back-to-sale',
        widgets: [kit.poster('summer-sale', 'wide', kit.toLanding('summer-sale'))],
      },
    ],
  },
};

const head = (kit: PageKit, name: string, target: object): PageRow => ({
  type: 'BannerCarousel',
  rowName: `${name}-head`,
  hidePaginationDots: true,
  widgets: [kit.poster(name, 'wide', target)],
});

const products = (kit: PageKit, list: string, en: string, ar: string, endDate?: string) =>
  kit.shelf(list, kit.say(en, ar), { countDownTimerEndDate: endDate });
