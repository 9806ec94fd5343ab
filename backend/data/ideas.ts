import type { Text } from '../shop/types';
import { turningPieces } from './films';
import { products, skuOf } from './products';
import { text } from './text';

/** A post of the ideas page: pictures with marked products, or a film. */
export interface Idea {
  id: string;
  label: Text;
  description: Text;
  cover: string;
  video?: string;
  pictures: { path: string; width: number; height: number; marks: Mark[] }[];
  skus: string[];
}

export interface Mark {
  /** Per cent of the picture's width and height. */
  x: number;
  y: number;
  title: Text;
  opens: 'PDP' | 'PLP' | 'SEARCH';
  target: string;
}

type Piece = [kind: string, finish: string, x: number, y: number];

const rooms: { room: string; label: Text; description: Text; pieces: Piece[]; more?: Mark }[] = [
  {
    room: 'living-sand',
    label: text('Soft and sandy', 'ناعمة بلون الرمل'),
    description: text(
      'One warm colour from wall to carpet, and a plant to wake it up.',
      'لون دافئ واحد من الجدار إلى السجادة، ونبتة توقظ المكان.',
    ),
    pieces: [
      ['sofa', 'sand', 50, 64],
      ['coffee-table', 'oak', 54, 77],
      ['wall-art', 'dunes', 49, 43],
    ],
    more: {
      x: 30,
      y: 84,
      title: text('Carpets', 'سجاد'),
      opens: 'PLP',
      target: 'decor/textiles/carpets',
    },
  },
  {
    room: 'living-teal',
    label: text('After sunset', 'بعد الغروب'),
    description: text(
      'Teal, brass and one good lamp: the room for the second pot of tea.',
      'أزرق مخضر ونحاس ومصباح جيد: غرفة لإبريق الشاي الثاني.',
    ),
    pieces: [
      ['sofa', 'teal', 48, 64],
      ['coffee-table', 'marble', 54, 73],
    ],
    more: {
      x: 48,
      y: 43,
      title: text('All in brass', 'كل ما هو نحاسي'),
      opens: 'SEARCH',
      target: 'search?ft_color=Gold&order=price&dir=asc',
    },
  },
  {
    room: 'bedroom-oatmeal',
    label: text('Slow mornings', 'صباحات هادئة'),
    description: text(
      'Oatmeal linen, oak on both sides and curtains that let the light in gently.',
      'مفارش بلون الشوفان وبلوط على الجانبين وستائر تُدخل الضوء برفق.',
    ),
    pieces: [
      ['bed', 'oatmeal', 50, 66],
      ['bedside-table', 'oak', 12, 66],
      ['wall-art', 'arches', 63, 38],
    ],
  },
  {
    room: 'bedroom-navy',
    label: text('Deep sleep blue', 'أزرق النوم العميق'),
    description: text(
      'Dark walls make a small bedroom feel larger. Really.',
      'الجدران الداكنة تجعل غرفة النوم الصغيرة تبدو أوسع. حقاً.',
    ),
    pieces: [
      ['bed', 'walnut', 48, 70],
      ['carpet', 'navy', 30, 90],
    ],
  },
  {
    room: 'dining-oak',
    label: text('Friday lunch for six', 'غداء الجمعة لستة'),
    description: text(
      'Hang the lamps low enough to talk under, and high enough to see across.',
      'علّق المصابيح على ارتفاع يسمح بالحديث تحتها والرؤية من خلالها.',
    ),
    pieces: [
      ['dining-table', 'oak', 49, 62],
      ['pendant-lamp', 'rattan', 30, 38],
      ['dining-chair', 'oak', 31, 72],
    ],
  },
  {
    room: 'office-white',
    label: text('A desk with a view', 'مكتب بإطلالة'),
    description: text(
      'White keeps the corner light; the plant keeps you company.',
      'الأبيض يُبقي الركن مضيئاً، والنبتة تؤنسك.',
    ),
    pieces: [
      ['desk', 'oak', 27, 60],
      ['office-chair', 'grey', 57, 68],
      ['plant', 'fern', 12, 64],
    ],
  },
  {
    room: 'kids',
    label: text('Top bunk, please', 'السرير العلوي لي'),
    description: text(
      'Two beds, one ladder and enough cushions for a fort.',
      'سريران وسلّم ووسائد تكفي لبناء قلعة.',
    ),
    pieces: [
      ['bunk-bed', 'white', 35, 58],
      ['cushion', 'mustard', 48, 75],
    ],
  },
  {
    room: 'outdoor',
    label: text('Terrace season', 'موسم الشرفة'),
    description: text(
      'From October on, this is the best room of the house.',
      'ابتداءً من أكتوبر، هذه أجمل غرفة في البيت.',
    ),
    pieces: [['outdoor-set', 'rattan', 50, 70]],
  },
  {
    room: 'bath',
    label: text('Five-minute hammam', 'حمام في خمس دقائق'),
    description: text(
      'Fresh towels, a warm floor and a round mirror.',
      'مناشف نظيفة وأرضية دافئة ومرآة دائرية.',
    ),
    pieces: [
      ['mirror', 'brass', 48, 35],
      ['towel-set', 'white', 73, 57],
      ['vase', 'sage', 17, 56],
    ],
  },
  {
    room: 'kitchen',
    label: text('Open shelf, open house', 'رف مفتوح وبيت مفتوح'),
    description: text(
      'Pots that are too pretty for the cupboard.',
      'قدور أجمل من أن تُخفى في الخزانة.',
    ),
    pieces: [
      ['cookware', 'black', 17, 58],
      ['dinner-set', 'white', 70, 58],
    ],
  },
];

/** What is shown on its own between the rooms. */
const details: [kind: string, finish: string][] = [
  ['armchair', 'mustard'],
  ['carpet', 'rust'],
  ['vase', 'terracotta'],
  ['cushion', 'teal'],
  ['coffee-table', 'marble'],
  ['table-lamp', 'sage'],
  ['recliner', 'cognac'],
  ['plant', 'fern'],
  ['wall-art', 'dunes'],
  ['bar-stool', 'cognac'],
  ['tv-unit', 'walnut'],
  ['bedding', 'terracotta'],
  ['pendant-lamp', 'rattan'],
  ['ottoman', 'blush'],
  ['dressing-table', 'white'],
  ['bookshelf', 'oak'],
  ['towel-set', 'terracotta'],
  ['dining-chair', 'teal'],
  ['chest-of-drawers', 'sage'],
  ['mirror', 'black'],
  ['dinner-set', 'slate'],
  ['corner-sofa', 'olive'],
  ['curtain', 'sage'],
  ['vase', 'white'],
  ['armchair', 'teal'],
  ['floor-lamp', 'black'],
  ['cushion', 'rust'],
];

const bySku = new Map(products.map((product) => [product.sku, product]));
const product = (kind: string, finish: string) => bySku.get(skuOf(kind, finish))!;

const markOf = ([kind, finish, x, y]: Piece): Mark => {
  const { sku, name } = product(kind, finish);
  return { x, y, title: name, opens: 'PDP', target: sku };
};

const roomIdeas = rooms.map(({ room, label, description, pieces, more }): Idea => {
  const cover = `/media/rooms/${room}-tall.webp`;
  const marks = [...pieces.map(markOf), ...(more ? [more] : [])];
  return {
    id: room,
    label,
    description,
    cover,
    pictures: [{ path: cover, width: 844, height: 1500, marks }],
    skus: pieces.map(([kind, finish]) => skuOf(kind, finish)),
  };
});

const detailIdeas = details.map(([kind, finish]): Idea => {
  const { sku, name, description, pictures } = product(kind, finish);
  return {
    id: `${kind}-${finish}`,
    label: name,
    description,
    cover: pictures[1] ?? '',
    pictures: pictures.slice(1, 3).map((path) => ({
      path,
      width: 800,
      height: 800,
      marks: [markOf([kind, finish, 50, 50])],
    })),
    skus: [sku],
  };
});

const filmed = ([kind, finish]: readonly [string, string]): Idea => {
  const { sku, name, description } = product(kind, finish);
  const film = `/media/videos/${kind}-${finish}`;
  return {
    id: `${kind}-${finish}-film`,
    label: name,
    description,
    cover: `${film}.jpg`,
    video: `${film}.mp4`,
    pictures: [],
    skus: [sku],
  };
};

const walk = (room: string, video: string, pieces: [kind: string, finish: string][]): Idea => ({
  id: `${room}-film`,
  label: text('Come in', 'تفضّل بالدخول'),
  description: text('A walk through the room.', 'جولة في الغرفة.'),
  cover: `/media/videos/${room}.jpg`,
  video,
  pictures: [],
  skus: pieces.map(([kind, finish]) => skuOf(kind, finish)),
});

const films = [
  walk('living-sand', '/media/videos/living-sand/index.m3u8', [
    ['sofa', 'sand'],
    ['coffee-table', 'oak'],
    ['carpet', 'ivory'],
  ]),
  ...turningPieces.map(filmed),
  walk('bedroom-navy', '/media/videos/bedroom-navy.mp4', [
    ['bed', 'walnut'],
    ['carpet', 'navy'],
  ]),
];

/** A room and a film after every few details. */
export const ideas: Idea[] = roomIdeas.flatMap((room, nth) => [
  room,
  ...films.slice(nth, nth + 1),
  ...detailIdeas.slice(
    Math.floor((nth * detailIdeas.length) / roomIdeas.length),
    Math.floor(((nth + 1) * detailIdeas.length) / roomIdeas.length),
  ),
]);
