import type { Language, Text } from '../shop/types';
import { text } from './text';

/** Width and height of the pictures. */
export const bannerCuts = {
  tall: [1080, 1200],
  wide: [1080, 480],
  strip: [1080, 240],
} as const;

export type BannerCut = keyof typeof bannerCuts;

export const bannerPath = (name: string, cut: BannerCut, language: Language) =>
  `/media/banners/${name}-${cut}-${language}.webp`;

/** Pictures with words on them; the studio draws each in both languages. */
export interface Banner {
  name: string;
  cuts: BannerCut[];
  /** One room, or two that share the picture; without one the ground is plain. */
  rooms: string[];
  /** A piece that stands on a plain ground. */
  piece?: string;
  headline: Text;
  line?: Text;
  /** A coupon's code, written as such. */
  code?: string;
  ground: string;
  ink: string;
}

const night = { ground: '#1F3337', ink: '#FFFFFF' };
const sand = { ground: '#E9DFCF', ink: '#2F2F2F' };
const clay = { ground: '#B4553A', ink: '#FFFFFF' };
const leaf = { ground: '#5F6F52', ink: '#FFFFFF' };

export const banners: Banner[] = [
  {
    name: 'summer-sale',
    cuts: ['tall', 'wide', 'strip'],
    rooms: ['living-teal'],
    headline: text('Summer Sale', 'تخفيضات الصيف'),
    line: text('Up to 48% off', 'خصم حتى 48%'),
    ...clay,
  },
  {
    name: 'living-film',
    cuts: ['tall'],
    rooms: ['living-sand'],
    // The film that starts over it has no words either.
    headline: text('', ''),
    ...sand,
  },
  {
    name: 'sofa-or-bed',
    cuts: ['tall'],
    rooms: ['living-teal', 'bedroom-navy'],
    headline: text('Sofas | Beds', 'كنب | أسرّة'),
    ...night,
  },
  {
    name: 'outdoor',
    cuts: ['tall'],
    rooms: ['outdoor'],
    headline: text('Terrace season', 'موسم الشرفة'),
    line: text('Outdoor sets, 40% off', 'جلسات خارجية بخصم 40%'),
    ...sand,
  },
  {
    name: 'next-day',
    cuts: ['wide'],
    rooms: [],
    piece: 'armchair-mustard',
    headline: text('Here tomorrow', 'يصلك غداً'),
    line: text(
      'Order by 4 pm in Dubai, Sharjah or Abu Dhabi',
      'اطلب قبل الرابعة في دبي والشارقة وأبوظبي',
    ),
    ...sand,
  },
  {
    name: 'free-assembly',
    cuts: ['wide'],
    rooms: ['bedroom-oatmeal'],
    headline: text('We put it together', 'نحن نركّبها لك'),
    line: text('Free assembly on beds, sofas and wardrobes', 'تركيب مجاني للأسرّة والكنب والخزائن'),
    ...leaf,
  },
  {
    name: 'coupon-welcome',
    cuts: ['wide'],
    rooms: [],
    piece: 'plant-olive-tree',
    headline: text('Welcome: 10%\u00a0off', 'أهلاً بك، خصم\u00a010%'),
    code: 'WELCOME10',
    ...leaf,
  },
  {
    name: 'coupon-home50',
    cuts: ['wide'],
    rooms: [],
    piece: 'table-lamp-terracotta',
    headline: text('A gift for a big order', 'هدية للطلبات الكبيرة'),
    code: 'HOME50',
    ...clay,
  },
  {
    name: 'gift-card',
    cuts: ['wide'],
    rooms: [],
    piece: 'gift-card-gold',
    headline: text('Let them choose', 'دعهم يختارون'),
    line: text('Gift cards arrive within minutes', 'بطاقات هدايا تصل خلال دقائق'),
    ...night,
  },
  {
    name: 'stores',
    cuts: ['wide'],
    rooms: ['dining-oak'],
    headline: text('Try it in the store', 'جرّبها في المتجر'),
    line: text('Open every day until 10 pm', 'مفتوح يومياً حتى العاشرة مساءً'),
    ...night,
  },
  {
    name: 'better-sleep',
    cuts: ['wide'],
    rooms: ['bedroom-navy'],
    headline: text('Better sleep', 'نوم أفضل'),
    line: text('Mattresses, pillows and linen', 'مراتب ومخدات ومفارش'),
    ...night,
  },
  {
    name: 'flash-sale',
    cuts: ['strip'],
    rooms: [],
    piece: 'corner-sofa-olive',
    headline: text('Flash Sale', 'تخفيضات خاطفة'),
    line: text('Ends tomorrow', 'تنتهي غداً'),
    ...clay,
  },
];
