import type { InstallationOption } from '../../shop/types';
import { pricesFrom } from '../prices';
import { text } from '../text';

export const assembly: InstallationOption[] = [
  {
    sku: 'SRV-ASSEMBLY',
    name: text('Home assembly', 'تركيب منزلي'),
    description: text(
      'Our team assembles it on the day of delivery and takes the packaging away.',
      'يركّبه فريقنا يوم التوصيل ويأخذ مواد التغليف.',
    ),
    prices: pricesFrom(99),
    perPiece: true,
    isDefault: true,
    video: text('/media/videos/bed-oatmeal.mp4', '/media/videos/bed-oatmeal.mp4'),
  },
  {
    sku: 'SRV-ASSEMBLY-WALL',
    name: text('Home assembly and wall fixing', 'تركيب منزلي مع التثبيت على الجدار'),
    description: text(
      'Home assembly, plus wall fixing so it can’t tip over.',
      'كما سبق، مع التثبيت على الجدار حتى لا ينقلب.',
    ),
    prices: pricesFrom(149),
    perPiece: true,
  },
];

export const wallMounting: InstallationOption[] = [
  {
    sku: 'SRV-HANGING',
    name: text('Hanging and fixing', 'التعليق والتثبيت'),
    description: text('Drilled, fixed and levelled.', 'حفر وتثبيت وضبط للاستواء.'),
    prices: pricesFrom(79),
    perPiece: true,
    isDefault: true,
  },
];

export const curtainFitting: InstallationOption[] = [
  {
    sku: 'SRV-MEASURING',
    name: text('Home measuring service', 'أخذ القياسات في المنزل'),
    description: text(
      'We measure your windows and shorten the curtains to the centimetre.',
      'نقيس نوافذك ونقصّر الستائر بالسنتيمتر.',
    ),
    prices: pricesFrom(0),
    perPiece: false,
    isDefault: true,
  },
  {
    sku: 'SRV-RAIL',
    name: text('Curtain rail and fitting', 'السكة والتركيب'),
    description: text(
      'We fit a ceiling rail and hang your curtains.',
      'سكة سقفية مع التركيب والتعليق.',
    ),
    prices: pricesFrom(119),
    perPiece: true,
  },
];

export const carpetLaying: InstallationOption[] = [
  {
    sku: 'SRV-GRASS-SAND',
    name: text('On sand or soil', 'على الرمل أو التربة'),
    description: text('Levelled, with a weed barrier below.', 'تسوية الأرض مع طبقة مانعة للأعشاب.'),
    prices: pricesFrom(25),
    unit: 'm²',
    perPiece: true,
  },
  {
    sku: 'SRV-GRASS-CONCRETE',
    name: text('On concrete or tiles', 'على الخرسانة أو البلاط'),
    description: text('Glued down at the edges.', 'مع لصق الأطراف.'),
    prices: pricesFrom(15),
    unit: 'm²',
    perPiece: true,
    isDefault: true,
  },
];
