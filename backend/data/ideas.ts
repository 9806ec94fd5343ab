import type { Text } from '../shop/types';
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
      ['sofa', 'sand', 45, 62],
      ['floor-lamp', 'brass', 78, 40],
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
    pieces: [['sofa', 'teal', 48, 62]],
    more: {
      x: 74,
      y: 38,
      title: text('Brass lamps', 'مصابيح نحاسية'),
      opens: 'SEARCH',
      target: 'catalogsearch/?query=lamp&ft_color=Gold&order=price&dir=asc',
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
      ['bed', 'oatmeal', 50, 62],
      ['bedside-table', 'oak', 16, 66],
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
      ['bed', 'walnut', 50, 62],
      ['bedding', 'navy', 46, 70],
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
      ['dining-table', 'oak', 50, 66],
      ['pendant-lamp', 'black', 50, 24],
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
      ['desk', 'white', 46, 62],
      ['office-chair', 'grey', 58, 72],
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
      ['bunk-bed', 'white', 50, 56],
      ['cushion', 'mustard', 36, 78],
    ],
  },
  {
    room: 'outdoor',
    label: text('Terrace season', 'موسم الشرفة'),
    description: text(
      'From October on, this is the best room of the house.',
      'ابتداءً من أكتوبر، هذه أجمل غرفة في البيت.',
    ),
    pieces: [
      ['outdoor-set', 'rattan', 50, 66],
      ['plant', 'olive-tree', 18, 50],
    ],
  },
  {
    room: 'bath',
    label: text('Five-minute hammam', 'حمام في خمس دقائق'),
    description: text(
      'Fresh towels, a warm floor and a round mirror.',
      'مناشف نظيفة وأرضية دافئة ومرآة دائرية.',
    ),
    pieces: [
      ['mirror', 'brass', 50, 30],
      ['towel-set', 'sage', 62, 66],
    ],
  },
  {
    room: 'kitchen',
    label: text('Sage on the stove', 'مريمية على الموقد'),
    description: text(
      'Pots that are too pretty for the cupboard.',
      'قدور أجمل من أن تُخفى في الخزانة.',
    ),
    pieces: [
      ['cookware', 'sage', 42, 60],
      ['dinner-set', 'white', 68, 64],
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

/** A room after every few details. */
export const ideas: Idea[] = roomIdeas.flatMap((room, nth) => [
  room,
  ...detailIdeas.slice(
    Math.floor((nth * detailIdeas.length) / roomIdeas.length),
    Math.floor(((nth + 1) * detailIdeas.length) / roomIdeas.length),
  ),
]);
