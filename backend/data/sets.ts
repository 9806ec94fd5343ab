/*
 * Defines which products are sold as a set and which designs go together. Sets name their members
 * by kind and finish, and products.ts turns these pairs into SKUs and adds up the prices while it
 * loads. Companions are keyed by kind alone, so they apply to a design in any finish.
 */
import type { Pair } from './designs/design';
import type { CategoryPath } from './categories';

/**
 * Both parts have to exist in the range. An unknown pair makes skuOf throw while the products
 * load, not when the set is opened.
 */
type Piece = [kind: string, finish: string];

/** Products that are sold together on one page. */
export interface ProductSet {
  /**
   * Followed by 00, this is the SKU of the set: 701 becomes 70100.
   */
  no: number;
  name: Pair;
  about: Pair;
  category: CategoryPath;
  /** Room photo. */
  room: string;
  /**
   * Needs at least one entry, and the first matters most, as the set takes its brand, seller and
   * stock from it. The quantity multiplies the price: two bedside tables in set 702 count twice.
   */
  members: { piece: Piece; quantity: number; seats?: number }[];
  /** Optional items, not selected by default. */
  extras?: { piece: Piece; seats?: number }[];
}

export const sets: ProductSet[] = [
  {
    no: 701,
    name: [
      'Alba Sofa Set, 3\u00a0+\u00a01\u00a0+\u00a01',
      'طقم كنب ألبا، 3\u00a0+\u00a01\u00a0+\u00a01',
    ],
    about: [
      'The three-seater with two armchairs to match. Change the number of each to suit your majlis.',
      'الكنبة بثلاثة مقاعد مع كرسيين متناسقين. غيّر عدد كل قطعة بما يناسب مجلسك.',
    ],
    category: 'furniture/living-room/sofas',
    room: 'living-sand',
    members: [
      { piece: ['sofa', 'sand'], quantity: 1, seats: 3 },
      { piece: ['armchair', 'oatmeal'], quantity: 1, seats: 1 },
      { piece: ['armchair', 'mustard'], quantity: 1, seats: 1 },
    ],
    extras: [{ piece: ['ottoman', 'sand'] }, { piece: ['sofa', 'blush'], seats: 3 }],
  },
  {
    no: 702,
    name: ['Layla Bedroom Set', 'طقم غرفة نوم ليلى'],
    about: [
      'A bed, two bedside tables and a chest of drawers, designed as a set.',
      'سرير وطاولتان جانبيتان وخزانة أدراج من تصميم واحد.',
    ],
    category: 'furniture/bedroom/beds',
    room: 'bedroom-oatmeal',
    members: [
      { piece: ['bed', 'oatmeal'], quantity: 1 },
      { piece: ['bedside-table', 'oak'], quantity: 2 },
      { piece: ['chest-of-drawers', 'oak'], quantity: 1 },
    ],
  },
  {
    no: 703,
    name: ['Ardh Floor Mix', 'تشكيلة أرضيات أرض'],
    about: [
      'Two porcelain tiles made to lie side by side: light for the floor, warm for the border.',
      'نوعان من البورسلان صُمما ليتجاورا: فاتح للأرضية ودافئ للإطار.',
    ],
    category: 'bath/flooring/tiles',
    room: 'bath',
    members: [
      { piece: ['tile', 'marble'], quantity: 1 },
      { piece: ['tile', 'terracotta'], quantity: 1 },
    ],
  },
];

/** Products to buy together with a design, and others from the same collection. */
export const companions: Record<string, { together: string[]; family?: string[] }> = {
  bed: {
    together: ['mattress', 'bedside-table'],
    family: ['bedside-table', 'mattress', 'bedding'],
  },
  sofa: { together: ['coffee-table', 'floor-lamp'], family: ['armchair', 'ottoman', 'cushion'] },
  desk: { together: ['office-chair'] },
  'dining-table': { together: ['dining-chair', 'pendant-lamp'], family: ['dining-chair'] },
  wardrobe: { together: ['mirror'] },
};
