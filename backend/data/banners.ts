import type { Language, Text } from '../shop/types';
import { text } from './text';

/** Width and height. */
export const bannerSizes = {
  tall: [1080, 1200],
  wide: [1080, 480],
  strip: [1080, 240],
} as const;

export type BannerFormat = keyof typeof bannerSizes;

export const bannerPath = (name: string, format: BannerFormat, language: Language) =>
  `/media/banners/${name}-${format}-${language}.webp`;

/** The text on each image, which is also its accessibility label. */
export const bannerHeadlines: Record<string, Text> = {
  'summer-sale': text('Summer Sale', 'تخفيضات الصيف'),
  'sofa-or-bed': text('Sofas | Beds', 'كنب | أسرّة'),
  outdoor: text('Terrace season', 'موسم الشرفة'),
  'next-day': text('Delivered tomorrow', 'يصلك غداً'),
  'free-assembly': text('We’ll assemble it for you', 'نحن نركّبها لك'),
  'coupon-welcome': text('Welcome: 10%\u00a0off', 'أهلاً بك، خصم\u00a010%'),
  'coupon-home50': text('Save on bigger orders', 'وفّر أكثر مع الطلبات الكبيرة'),
  'gift-card': text('Let them choose', 'دعهم يختارون'),
  stores: text('Try it in store', 'جرّبها في المتجر'),
  'better-sleep': text('Better sleep', 'نوم أفضل'),
  'flash-sale': text('Flash Sale', 'تخفيضات خاطفة'),
};
