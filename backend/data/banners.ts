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

/** Banner images with text, which the studio renders in both languages. */
export interface Banner {
  name: string;
  formats: BannerFormat[];
  /** Room photos in the background: one, or two side by side. If empty, the background is plain. */
  rooms: string[];
  /** Product shown on a plain background. */
  piece?: string;
  headline: Text;
  line?: Text;
  /** Coupon code. */
  code?: string;
  backgroundColor: string;
  textColor: string;
}

const night = { backgroundColor: '#1F3337', textColor: '#FFFFFF' };
const sand = { backgroundColor: '#E9DFCF', textColor: '#2F2F2F' };
const clay = { backgroundColor: '#B4553A', textColor: '#FFFFFF' };
const leaf = { backgroundColor: '#5F6F52', textColor: '#FFFFFF' };

export const banners: Banner[] = [
  {
    name: 'summer-sale',
    formats: ['tall', 'wide', 'strip'],
    rooms: ['living-teal'],
    headline: text('Summer Sale', 'تخفيضات الصيف'),
    line: text('Up to 48% off', 'خصم حتى 48%'),
    ...clay,
  },
  {
    name: 'living-film',
    formats: ['tall'],
    rooms: ['living-sand'],
    // The poster of a video, which has no text either.
    headline: text('', ''),
    ...sand,
  },
  {
    name: 'sofa-or-bed',
    formats: ['tall'],
    rooms: ['living-teal', 'bedroom-navy'],
    headline: text('Sofas | Beds', 'كنب | أسرّة'),
    ...night,
  },
  {
    name: 'outdoor',
    formats: ['tall'],
    rooms: ['outdoor'],
    headline: text('Terrace season', 'موسم الشرفة'),
    line: text('Outdoor sets, 40% off', 'جلسات خارجية بخصم 40%'),
    ...sand,
  },
  {
    name: 'next-day',
    formats: ['wide'],
    rooms: [],
    piece: 'table-lamp-terracotta',
    headline: text('Delivered tomorrow', 'يصلك غداً'),
    line: text(
      'Order by 4 pm in Dubai, Sharjah or Abu Dhabi',
      'اطلب قبل الرابعة في دبي والشارقة وأبوظبي',
    ),
    ...sand,
  },
  {
    name: 'free-assembly',
    formats: ['wide'],
    rooms: ['bedroom-oatmeal'],
    headline: text('We’ll assemble it for you', 'نحن نركّبها لك'),
    line: text('Free assembly on beds, sofas and wardrobes', 'تركيب مجاني للأسرّة والكنب والخزائن'),
    ...leaf,
  },
  {
    name: 'coupon-welcome',
    formats: ['wide'],
    rooms: [],
    piece: 'plant-olive-tree',
    headline: text('Welcome: 10%\u00a0off', 'أهلاً بك، خصم\u00a010%'),
    code: 'WELCOME10',
    ...leaf,
  },
  {
    name: 'coupon-home50',
    formats: ['wide'],
    rooms: [],
    piece: 'table-lamp-terracotta',
    headline: text('Save on bigger orders', 'وفّر أكثر مع الطلبات الكبيرة'),
    code: 'HOME50',
    ...clay,
  },
  {
    name: 'gift-card',
    formats: ['wide'],
    rooms: [],
    piece: 'gift-card-gold',
    headline: text('Let them choose', 'دعهم يختارون'),
    line: text('Gift cards arrive within minutes', 'بطاقات هدايا تصل خلال دقائق'),
    ...night,
  },
  {
    name: 'stores',
    formats: ['wide'],
    rooms: ['dining-oak'],
    headline: text('Try it in store', 'جرّبها في المتجر'),
    line: text('Open every day until 10 pm', 'مفتوح يومياً حتى العاشرة مساءً'),
    ...night,
  },
  {
    name: 'better-sleep',
    formats: ['wide'],
    rooms: ['bedroom-navy'],
    headline: text('Better sleep', 'نوم أفضل'),
    line: text('Mattresses, pillows and linen', 'مراتب ومخدات ومفارش'),
    ...night,
  },
  {
    name: 'flash-sale',
    formats: ['strip'],
    rooms: [],
    piece: 'corner-sofa-olive',
    headline: text('Flash Sale', 'تخفيضات خاطفة'),
    line: text('Ends tomorrow', 'تنتهي غداً'),
    ...clay,
  },
];
