import { carpetLaying } from './services';
import type { Design } from './design';

export const outside: Design[] = [
  {
    no: 601,
    kind: 'outdoor-set',
    name: ['Corniche 4-Piece Outdoor Set', 'جلسة كورنيش الخارجية من 4 قطع'],
    about: [
      'A sofa, two chairs and a table that do not mind the sun, the sand or the sprinkler. Cushions included.',
      'كنبة وكرسيان وطاولة لا تزعجها الشمس ولا الرمل ولا رشاش الماء. الوسائد مشمولة.',
    ],
    shelf: 'outdoor/furniture/sets',
    brand: 'Velmora',
    material: ['Synthetic rattan, aluminium', 'روطان صناعي وألمنيوم'],
    aed: 3000,
    off: 40,
    cm: [128, 68, 72],
    kg: 41,
    service: 'free',
    freight: 'WH',
    assembly: 'free',
    warranty: 2,
  },
  {
    no: 602,
    kind: 'towel-set',
    name: ['Cloud Cotton Towel Set, 4 Pieces', 'طقم مناشف كلاود القطنية، 4 قطع'],
    about: [
      'Two bath towels and two hand towels in thick, thirsty cotton.',
      'منشفتان كبيرتان ومنشفتان لليدين من قطن سميك عالي الامتصاص.',
    ],
    shelf: 'bath/textiles/towels',
    brand: 'Tarf',
    material: ['100 % cotton, 600 g/m²', 'قطن 100٪، 600 غ/م²'],
    aed: 120,
    off: 25,
    cm: [140, 70, 1],
    kg: 1.9,
    seller: 'RML',
  },
  {
    no: 603,
    kind: 'tile',
    name: ['Ardh Porcelain Floor Tile', 'بلاط أرض من البورسلان'],
    about: [
      'Hard-wearing porcelain with a soft, non-slip finish, for floors and walls. Sold by the box.',
      'بورسلان متين بلمسة ناعمة مانعة للانزلاق، للأرضيات والجدران. يباع بالصندوق.',
    ],
    shelf: 'bath/flooring/tiles',
    brand: 'Ardh',
    material: ['Glazed porcelain', 'بورسلان مزجج'],
    aed: 60,
    off: 25,
    kg: 28,
    sizedBy: 'tile_size',
    sizes: [
      { label: '60 × 60 cm', times: 1 },
      { label: '30 × 60 cm', times: 1 },
    ],
    freight: 'ST',
    isFinalSale: true,
  },
  {
    no: 604,
    kind: 'grass-carpet',
    name: ['Oasis Artificial Grass Carpet', 'سجاد واحة من العشب الصناعي'],
    about: [
      'Green underfoot the whole summer long, soft for bare feet and drained from below. Cut from the roll to your measures.',
      'خضرة تحت قدميك طوال الصيف، ناعمة على الأقدام الحافية ويصرّف الماء من أسفله. يُقص من اللفة بقياساتك.',
    ],
    shelf: 'outdoor/garden/grass-carpets',
    brand: 'Velmora',
    material: ['Polyethylene on latex', 'بولي إيثيلين على قاعدة لاتكس'],
    aed: 50,
    off: 20,
    sizedBy: 'grass_carpet_thickness',
    sizes: [
      { label: '30 mm', times: 1, isCut: true },
      { label: '40 mm', times: 1.6, isCut: true },
    ],
    installation: { options: carpetLaying },
    freight: 'ST',
    isFinalSale: true,
    warranty: 5,
  },
];

export const giftCard: Design = {
  no: 901,
  kind: 'gift-card',
  name: ['Velmora Home Gift Card', 'بطاقة هدايا فيلمورا هوم'],
  about: [
    'For new homes, newlyweds and everybody who likes to choose for themselves. Arrives by e-mail within minutes.',
    'للبيوت الجديدة والعرسان ولكل من يحب أن يختار بنفسه. تصل بالبريد الإلكتروني خلال دقائق.',
  ],
  shelf: 'gift-cards/cards/store',
  brand: 'Velmora',
  material: ['Digital card', 'بطاقة رقمية'],
  // What is on it, in place of a size.
  aed: 200,
  sizes: [
    { label: 'M', times: 1 },
    { label: 'S', times: 0.5 },
    { label: 'L', times: 2.5 },
    { label: 'XL', times: 5 },
  ],
  isFinalSale: true,
};
