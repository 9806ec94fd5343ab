import type { Text } from '../shop/types';
import { skuOf } from './products';
import { text } from './text';

/** A post on the ideas screen: photos with hotspots, or a video. */
export interface Idea {
  id: string;
  label: Text;
  description: Text;
  cover: string;
  video?: string;
  images: { path: string; width: number; height: number; hotspots: Hotspot[] }[];
  skus: string[];
}

export interface Hotspot {
  /** In per cent of the photo’s width and height. */
  x: number;
  y: number;
  title: Text;
  targetType: 'PDP' | 'PLP' | 'SEARCH';
  target: string;
}

/** Short labels, because hotspots have room for only one or two words. */
const hotspotLabels: Record<string, Text> = {
  armchair: text('Noor armchair', 'كرسي نور'),
  'bar-stool': text('Bar stool', 'مقعد عالٍ'),
  bed: text('Bed', 'سرير'),
  'bedside-table': text('Bedside table', 'طاولة جانبية'),
  'bunk-bed': text('Bunk bed', 'سرير بطابقين'),
  carpet: text('Carpet', 'سجادة'),
  'chest-of-drawers': text('Drawers', 'خزانة أدراج'),
  'coffee-table': text('Coffee table', 'طاولة قهوة'),
  cookware: text('Pots and pan', 'قدور ومقلاة'),
  cushion: text('Cushion', 'وسادة'),
  desk: text('Desk', 'مكتب'),
  'dining-chair': text('Dining chair', 'كرسي سفرة'),
  'dining-set': text('Table for six', 'طاولة لستة'),
  'dinner-set': text('Dinner set', 'طقم عشاء'),
  'floor-lamp': text('Floor lamp', 'مصباح أرضي'),
  mirror: text('Round mirror', 'مرآة مستديرة'),
  'office-chair': text('Office chair', 'كرسي مكتب'),
  ottoman: text('Ottoman', 'بوف'),
  'outdoor-set': text('Lounge set', 'جلسة خارجية'),
  'pendant-lamp': text('Pendant lamp', 'مصباح معلق'),
  plant: text('Plant', 'نبتة'),
  sofa: text('Alba sofa', 'كنبة ألبا'),
  'table-lamp': text('Table lamp', 'مصباح طاولة'),
  'towel-set': text('Towels', 'مناشف'),
  'tv-unit': text('TV unit', 'طاولة تلفاز'),
  vase: text('Vase', 'مزهرية'),
  'wall-art': text('Framed print', 'لوحة بإطار'),
};

/** Hotspots that open a product list. */
const listHotspots = {
  armchairs: createListHotspot('All armchairs', 'كل الكراسي', 'furniture/living-room/armchairs'),
  bedding: createListHotspot('All bedding', 'كل المفارش', 'mattresses/linen/sets'),
  bookshelves: createListHotspot('Bookshelves', 'رفوف كتب', 'furniture/office/bookshelves'),
  brass: createListHotspot(
    'Brass accents',
    'كل النحاسيات',
    'decor?ft_color=Gold&order=price&dir=asc',
  ),
  carpets: createListHotspot('All carpets', 'كل السجاد', 'decor/textiles/carpets'),
  dinnerware: createListHotspot('Dinnerware', 'أدوات المائدة', 'kitchen/tableware/dinner-sets'),
  mirrors: createListHotspot('All mirrors', 'كل المرايا', 'decor/accents/mirrors'),
  plants: createListHotspot('All plants', 'كل النباتات', 'decor/accents/plants'),
  terrace: createListHotspot(
    'Terrace offers',
    'عروض الشرفة',
    'outdoor?ft_discount=gte10&order=price&dir=asc',
  ),
};

function createListHotspot(
  en: string,
  ar: string,
  target: string,
): Pick<Hotspot, 'title' | 'targetType' | 'target'> {
  return { title: text(en, ar), targetType: target.includes('?') ? 'SEARCH' : 'PLP', target };
}

interface PhotoPost {
  name: string;
  label: Text;
  description: Text;
  pieces: [kind: string, finish: string, x: number, y: number][];
  listHotspot?: [list: keyof typeof listHotspots, x: number, y: number];
  /** Further photos of this post, which also have their own posts. */
  relatedPhotos?: string[];
}

const photoPosts: PhotoPost[] = [
  {
    name: 'living-teal',
    label: text('After sunset', 'بعد الغروب'),
    description: text(
      'Teal, brass and one good lamp: the room for the second pot of tea.',
      'أزرق مخضر ونحاس ومصباح جيد: غرفة لإبريق الشاي الثاني.',
    ),
    pieces: [
      ['mirror', 'brass', 47, 44],
      ['sofa', 'teal', 30, 65],
      ['coffee-table', 'marble', 55, 75],
    ],
    listHotspot: ['brass', 62, 38],
    relatedPhotos: ['brass-lamp', 'round-mirror'],
  },
  {
    name: 'reading-chair',
    label: text('The reading corner', 'ركن القراءة'),
    description: text(
      'A round chair, an olive tree and the morning sun. Bring a long book.',
      'كرسي مستدير وشجرة زيتون وشمس الصباح. أحضر كتاباً طويلاً.',
    ),
    pieces: [
      ['armchair', 'oatmeal', 34, 66],
      ['plant', 'olive-tree', 72, 46],
    ],
  },
  {
    name: 'pendants',
    label: text('Low lights, long evenings', 'إضاءة منخفضة وسهرات طويلة'),
    description: text(
      'Hang the lamps low enough to talk under, and high enough to see across.',
      'علّق المصابيح على ارتفاع يسمح بالحديث تحتها والرؤية من خلالها.',
    ),
    pieces: [
      ['pendant-lamp', 'rattan', 15, 39],
      ['vase', 'terracotta', 76, 66],
      ['dining-chair', 'oak', 12, 83],
    ],
  },
  {
    name: 'sage-drawers',
    label: text('A drawer for everything', 'دُرج لكل شيء'),
    description: text(
      'Sage green outside, socks in order inside.',
      'أخضر هادئ من الخارج وجوارب مرتبة من الداخل.',
    ),
    pieces: [
      ['chest-of-drawers', 'sage', 36, 62],
      ['table-lamp', 'terracotta', 21, 37],
      ['wall-art', 'arches', 46, 23],
    ],
  },
  {
    name: 'bedroom-navy',
    label: text('Deep sleep blue', 'أزرق النوم العميق'),
    description: text(
      'Dark walls make a small bedroom feel larger. Really.',
      'الجدران الداكنة تجعل غرفة النوم الصغيرة تبدو أوسع. حقاً.',
    ),
    pieces: [
      ['bed', 'walnut', 48, 64],
      ['mirror', 'brass', 48, 39],
      ['carpet', 'navy', 30, 83],
    ],
  },
  {
    name: 'breakfast-bar',
    label: text('Two minutes to coffee', 'القهوة بعد دقيقتين'),
    description: text(
      'Pull up the stool. The rest of the day can wait.',
      'اسحب المقعد، فبقية اليوم تستطيع الانتظار.',
    ),
    pieces: [
      ['bar-stool', 'cognac', 62, 64],
      ['vase', 'terracotta', 63, 34],
    ],
  },
  {
    name: 'marble-table',
    label: text('Rings welcome', 'مرحباً بالأكواب'),
    description: text(
      'Real stone forgives a wet glass, and looks better with every book.',
      'الحجر يغفر للكوب المبلل، ويزداد جمالاً مع كل كتاب.',
    ),
    pieces: [
      ['coffee-table', 'marble', 50, 58],
      ['carpet', 'ivory', 20, 78],
      ['sofa', 'teal', 25, 28],
    ],
  },
  {
    name: 'living-sand',
    label: text('Soft and sandy', 'ناعمة بلون الرمل'),
    description: text(
      'One warm colour from wall to carpet, and a plant to wake it up.',
      'لون دافئ واحد من الجدار إلى السجادة، ونبتة توقظ المكان.',
    ),
    pieces: [
      ['sofa', 'sand', 52, 64],
      ['coffee-table', 'oak', 54, 75],
      ['wall-art', 'dunes', 49, 43],
    ],
    listHotspot: ['carpets', 16, 82],
  },
  {
    name: 'rust-chair',
    label: text('One brave colour', 'لون واحد جريء'),
    description: text(
      'Rust against navy: paint the wall, keep the chair.',
      'لون الصدأ على الكحلي: اطلِ الجدار واحتفظ بالكرسي.',
    ),
    pieces: [['armchair', 'rust', 50, 66]],
    listHotspot: ['armchairs', 12, 83],
  },
  {
    name: 'sea-view',
    label: text('Terrace season', 'موسم الشرفة'),
    description: text(
      'From October on, this is the best room in the house.',
      'ابتداءً من أكتوبر، هذه أجمل غرفة في البيت.',
    ),
    pieces: [['outdoor-set', 'rattan', 52, 70]],
  },
  {
    name: 'sage-vase',
    label: text('Something green', 'لمسة خضراء'),
    description: text(
      'Three twigs are enough. Change the water on Fridays.',
      'ثلاثة أغصان تكفي. غيّر الماء كل جمعة.',
    ),
    pieces: [['vase', 'sage', 38, 48]],
    listHotspot: ['mirrors', 70, 12],
  },
  {
    name: 'cushion-fort',
    label: text('Build the fort first', 'القلعة أولاً'),
    description: text(
      'Homework later. These cushions can take it.',
      'الواجبات لاحقاً. هذه الوسائد تتحمّل.',
    ),
    pieces: [
      ['cushion', 'rust', 34, 69],
      ['cushion', 'teal', 72, 58],
      ['carpet', 'rust', 20, 83],
    ],
  },
  {
    name: 'bedroom-oatmeal',
    label: text('Slow mornings', 'صباحات هادئة'),
    description: text(
      'Oatmeal linen, oak on both sides and curtains that let the light in gently.',
      'مفارش بلون الشوفان وبلوط على الجانبين وستائر تُدخل الضوء برفق.',
    ),
    pieces: [
      ['bed', 'oatmeal', 48, 64],
      ['wall-art', 'dunes', 38, 38],
    ],
    listHotspot: ['bedding', 20, 74],
  },
  {
    name: 'desk-lamp',
    label: text('The good desk', 'المكتب الجيد'),
    description: text(
      'Window to the left, lamp to the right, phone in the other room.',
      'النافذة على اليسار والمصباح على اليمين، والهاتف في غرفة أخرى.',
    ),
    pieces: [
      ['table-lamp', 'brass', 36, 50],
      ['desk', 'oak', 58, 64],
      ['wall-art', 'leaves', 70, 27],
    ],
  },
  {
    name: 'black-pots',
    label: text('Too pretty for the cupboard', 'أجمل من أن تُخفى'),
    description: text(
      'Cast iron goes from stove to table, and stays for seconds.',
      'حديد الزهر ينتقل من الموقد إلى المائدة ويبقى للمزيد.',
    ),
    pieces: [['cookware', 'black', 38, 56]],
    listHotspot: ['dinnerware', 64, 10],
  },
  {
    name: 'velvet-stool',
    label: text('Feet up', 'ارفع قدميك'),
    description: text(
      'A stool, a tray or a seat for the guest who came late.',
      'مسند أو صينية أو مقعد لضيف تأخر.',
    ),
    pieces: [
      ['ottoman', 'teal', 54, 72],
      ['table-lamp', 'brass', 37, 41],
    ],
  },
  {
    name: 'window-fern',
    label: text('Impossible to kill', 'لا يذبل'),
    description: text('Water it when you remember. It forgives.', 'اسقِه حين تتذكر، فهو يسامح.'),
    pieces: [['plant', 'fern', 50, 55]],
    listHotspot: ['plants', 20, 80],
  },
  {
    name: 'dining-oak',
    label: text('Friday lunch for six', 'غداء الجمعة لستة'),
    description: text(
      'One long table, and nobody looks at the clock.',
      'طاولة طويلة واحدة ولا أحد ينظر إلى الساعة.',
    ),
    pieces: [
      ['dining-set', 'oak', 48, 70],
      ['pendant-lamp', 'rattan', 26, 38],
      ['vase', 'terracotta', 66, 54],
    ],
  },
  {
    name: 'night-light',
    label: text('One more chapter', 'فصل آخر'),
    description: text(
      'Warm light on your side, darkness on the other.',
      'ضوء دافئ في جهتك وظلام في الجهة الأخرى.',
    ),
    pieces: [
      ['table-lamp', 'brass', 48, 50],
      ['bedside-table', 'walnut', 44, 72],
    ],
  },
  {
    name: 'two-prints',
    label: text('Hang them lower', 'علّقها أخفض'),
    description: text(
      'Art belongs at eye level, and you’ll mostly be sitting.',
      'مكان اللوحة على مستوى النظر، وأنت ستكون جالساً غالباً.',
    ),
    pieces: [
      ['wall-art', 'dunes', 22, 31],
      ['wall-art', 'arches', 74, 31],
      ['sofa', 'sand', 46, 76],
    ],
  },
  {
    name: 'fresh-towels',
    label: text('Five-minute hammam', 'حمام في خمس دقائق'),
    description: text(
      'Fresh towels, a warm floor and a closed door.',
      'مناشف نظيفة وأرضية دافئة وباب مغلق.',
    ),
    pieces: [['towel-set', 'white', 44, 50]],
  },
  {
    name: 'kids',
    label: text('Top bunk, please', 'السرير العلوي لي'),
    description: text(
      'Two beds, one ladder and enough cushions for a fort.',
      'سريران وسلّم ووسائد تكفي لبناء قلعة.',
    ),
    pieces: [
      ['bunk-bed', 'white', 38, 57],
      ['cushion', 'mustard', 62, 75],
    ],
  },
  {
    name: 'teal-chair',
    label: text('The chair everyone wants', 'الكرسي الذي يريده الجميع'),
    description: text(
      'Put it by the shelf. Hide your favourite book.',
      'ضعه قرب الرف وخبّئ كتابك المفضل.',
    ),
    pieces: [['armchair', 'teal', 56, 68]],
    listHotspot: ['bookshelves', 12, 36],
  },
  {
    name: 'sideboard',
    label: text('Hide the cables', 'أخفِ الأسلاك'),
    description: text(
      'Slatted oak in front, chaos behind.',
      'شرائح بلوط في الأمام وفوضى في الخلف.',
    ),
    pieces: [
      ['tv-unit', 'oak', 36, 72],
      ['table-lamp', 'white', 80, 54],
      ['wall-art', 'leaves', 26, 33],
    ],
  },
  {
    name: 'outdoor',
    label: text('Dinner with the sun', 'عشاء مع الشمس'),
    description: text(
      'Woven to stay outside all year round.',
      'منسوجة لتبقى في الخارج طوال العام.',
    ),
    pieces: [['outdoor-set', 'rattan', 46, 69]],
    listHotspot: ['terrace', 20, 83],
  },
  {
    name: 'round-mirror',
    label: text('A second window', 'نافذة ثانية'),
    description: text(
      'A round mirror gives a dark wall the light it lacks.',
      'مرآة مستديرة تمنح الجدار الداكن الضوء الذي ينقصه.',
    ),
    pieces: [
      ['mirror', 'brass', 47, 35],
      ['sofa', 'teal', 52, 74],
    ],
  },
  {
    name: 'white-plates',
    label: text('Set for guests', 'جاهزة للضيوف'),
    description: text('Twelve plates, no occasion needed.', 'اثنا عشر طبقاً بلا مناسبة.'),
    pieces: [['dinner-set', 'white', 50, 53]],
  },
  {
    name: 'brass-lamp',
    label: text('Reach for the light', 'ضوء في متناول اليد'),
    description: text(
      'It bends over the sofa so you don’t have to.',
      'ينحني فوق الكنبة كي لا تنحني أنت.',
    ),
    pieces: [
      ['floor-lamp', 'brass', 62, 40],
      ['sofa', 'sand', 20, 74],
    ],
  },
  {
    name: 'office-white',
    label: text('A desk with a view', 'مكتب بإطلالة'),
    description: text(
      'White keeps the corner light; the plant keeps you company.',
      'الأبيض يُبقي الركن مضيئاً، والنبتة تؤنسك.',
    ),
    pieces: [
      ['desk', 'oak', 30, 62],
      ['office-chair', 'white', 55, 66],
      ['wall-art', 'leaves', 42, 42],
    ],
  },
  {
    name: 'cactus',
    label: text('Needs nothing', 'لا يحتاج شيئاً'),
    description: text('Sun, sand and one glass of water a month.', 'شمس ورمل وكوب ماء في الشهر.'),
    pieces: [['plant', 'cactus', 50, 50]],
  },
  {
    name: 'made-bed',
    label: text('Sunday all week', 'عطلة كل يوم'),
    description: text(
      'Wash it at forty, sleep in it at ten.',
      'اغسلها على أربعين ونم فيها في العاشرة.',
    ),
    pieces: [
      ['bed', 'oatmeal', 46, 46],
      ['wall-art', 'arches', 68, 22],
    ],
    listHotspot: ['bedding', 20, 68],
  },
  {
    name: 'kitchen',
    label: text('Open shelf, open house', 'رف مفتوح وبيت مفتوح'),
    description: text(
      'What you use every day deserves the best place.',
      'ما تستعمله كل يوم يستحق أفضل مكان.',
    ),
    pieces: [
      ['cookware', 'black', 20, 54],
      ['dinner-set', 'slate', 33, 35],
    ],
  },
  {
    name: 'dining-chair',
    label: text('Stay for dessert', 'ابقَ للحلوى'),
    description: text(
      'A padded seat is the politest way to keep guests.',
      'المقعد المبطن ألطف طريقة لإبقاء الضيوف.',
    ),
    pieces: [
      ['dining-chair', 'oak', 52, 56],
      ['carpet', 'sage', 22, 83],
    ],
  },
  {
    name: 'lamp-light',
    label: text('The small table', 'الطاولة الصغيرة'),
    description: text(
      'Lamp, book, tea. It holds all that matters.',
      'مصباح وكتاب وشاي: تحمل كل ما يهم.',
    ),
    pieces: [
      ['bedside-table', 'walnut', 46, 70],
      ['table-lamp', 'brass', 50, 46],
    ],
  },
  {
    name: 'bath',
    label: text('Bright and early', 'باكراً ومشرقاً'),
    description: text(
      'Sage tiles, brass and a mirror that flatters.',
      'بلاط أخضر ونحاس ومرآة تجامل.',
    ),
    pieces: [
      ['mirror', 'brass', 46, 35],
      ['vase', 'sage', 11, 52],
    ],
  },
  {
    name: 'low-table',
    label: text('Round for a reason', 'مستديرة لسبب'),
    description: text(
      'No corners, no bruises: ask any two-year-old.',
      'بلا زوايا ولا كدمات: اسأل أي طفل في الثانية.',
    ),
    pieces: [
      ['coffee-table', 'oak', 44, 55],
      ['carpet', 'ivory', 22, 78],
      ['sofa', 'sand', 66, 28],
    ],
  },
  {
    name: 'bedside',
    label: text('Within reach', 'في متناول اليد'),
    description: text(
      'A lamp, a drawer and a place for tomorrow’s glasses.',
      'مصباح ودُرج ومكان لنظارة الغد.',
    ),
    pieces: [
      ['bedside-table', 'oak', 36, 72],
      ['table-lamp', 'white', 38, 48],
    ],
  },
];

const videoPosts: Record<string, { label: Text; pieces: [kind: string, finish: string][] }> = {
  'living-teal': {
    label: text('Come in, it’s warm', 'تفضّل، المكان دافئ'),
    pieces: [
      ['sofa', 'teal'],
      ['coffee-table', 'marble'],
      ['floor-lamp', 'brass'],
      ['mirror', 'brass'],
    ],
  },
  'bedroom-oatmeal': {
    label: text('Sunday, nine o’clock', 'صباح العطلة في التاسعة'),
    pieces: [
      ['bed', 'oatmeal'],
      ['bedside-table', 'oak'],
      ['table-lamp', 'white'],
    ],
  },
  outdoor: {
    label: text('Last light on the terrace', 'آخر ضوء على الشرفة'),
    pieces: [
      ['outdoor-set', 'rattan'],
      ['plant', 'cactus'],
    ],
  },
  kids: {
    label: text('Tidied up, for once', 'مرتبة لمرة واحدة'),
    pieces: [
      ['bunk-bed', 'white'],
      ['chest-of-drawers', 'sage'],
      ['ottoman', 'blush'],
    ],
  },
  'living-sand': {
    label: text('The whole room in sand', 'الغرفة كلها بلون الرمل'),
    pieces: [
      ['sofa', 'sand'],
      ['coffee-table', 'oak'],
      ['carpet', 'ivory'],
    ],
  },
  kitchen: {
    label: text('Before the guests come', 'قبل وصول الضيوف'),
    pieces: [
      ['cookware', 'black'],
      ['dinner-set', 'white'],
      ['bar-stool', 'cognac'],
    ],
  },
};

const createPhotoPost = ({
  name,
  label,
  description,
  relatedPhotos = [],
  ...photo
}: PhotoPost): Idea => {
  const otherPhotos = photoPosts.filter((each) => relatedPhotos.includes(each.name));
  const photos = [{ name, ...photo }, ...otherPhotos];
  const skus = photos.flatMap(({ pieces }) => pieces.map(([kind, finish]) => skuOf(kind, finish)));
  return {
    id: name,
    label,
    description,
    cover: pathOf(name),
    images: photos.map((each) => ({
      path: pathOf(each.name),
      width: 540,
      height: 1170,
      hotspots: createHotspots(each),
    })),
    skus: [...new Set(skus)],
  };
};

const pathOf = (name: string) => `/media/ideas/${name}.webp`;

function createHotspots({
  pieces,
  listHotspot,
}: Pick<PhotoPost, 'pieces' | 'listHotspot'>): Hotspot[] {
  const hotspots = pieces.map(([kind, finish, x, y]): Hotspot => {
    return { x, y, title: hotspotLabels[kind]!, targetType: 'PDP', target: skuOf(kind, finish) };
  });
  return listHotspot
    ? [...hotspots, { ...listHotspots[listHotspot[0]], x: listHotspot[1], y: listHotspot[2] }]
    : hotspots;
}

/** Also available as an HLS stream. */
const streamedVideo = 'bedroom-oatmeal';

const createVideoPost = (room: string): Idea => {
  const path = `/media/ideas/${room}-walk`;
  const { label, pieces } = videoPosts[room]!;
  return {
    id: `${room}-walk`,
    label,
    description: text('A walk through the room.', 'جولة في الغرفة.'),
    cover: `${path}.webp`,
    video: room === streamedVideo ? `${path}/index.m3u8` : `${path}.mp4`,
    images: [],
    skus: pieces.map(([kind, finish]) => skuOf(kind, finish)),
  };
};

/** Spreads the videos evenly among the photos. */
const rooms = Object.keys(videoPosts);
const photosPerVideo = Math.ceil(photoPosts.length / rooms.length);
export const ideas: Idea[] = rooms.flatMap((room, index) => [
  ...photoPosts.slice(index * photosPerVideo, (index + 1) * photosPerVideo).map(createPhotoPost),
  createVideoPost(room),
]);
