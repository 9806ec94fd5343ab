import type { Text } from '../shop/types';
import { text } from './text';

/** What sets single finishes apart from the rest of their design. */
export interface Highlight {
  /** In every country, for the size that stands in the lists. */
  stock?: number;
  /** Per cent off the regular price, for a few days and a few pieces. */
  flash?: { off: number; pieces: number; sold: number };
  sponsored?: boolean;
  badge?: { kind: 'market' | 'feature' | 'sale'; text: Text };
}

const bestseller = { kind: 'market', text: text('Bestseller', 'الأكثر مبيعاً') } as const;
const fresh = { kind: 'feature', text: text('New', 'جديد') } as const;
const summer = { kind: 'sale', text: text('Summer Sale', 'تخفيضات الصيف') } as const;

export const highlights: Record<string, Highlight> = {
  'sofa-sand': { badge: bestseller },
  'sofa-teal': { badge: summer },
  'sofa-blush': { stock: 0 },
  'corner-sofa-oatmeal': { badge: bestseller, sponsored: true },
  'corner-sofa-olive': { flash: { off: 45, pieces: 20, sold: 13 } },
  'armchair-mustard': { badge: fresh },
  'armchair-rust': { stock: 5 },
  'recliner-black': { badge: summer },
  'bed-oatmeal': { badge: bestseller },
  'bed-white': { stock: 3 },
  'wardrobe-walnut': { stock: 0 },
  'mattress-white': { badge: bestseller },
  'bedding-sage': { sponsored: true },
  'bedding-terracotta': { badge: fresh },
  'dining-table-marble': { badge: fresh, stock: 4 },
  'dining-chair-blush': { stock: 0 },
  'dining-set-oak': { badge: bestseller },
  'coffee-table-marble': { sponsored: true },
  'tv-unit-walnut': { flash: { off: 40, pieces: 30, sold: 9 } },
  'office-chair-black': { badge: bestseller },
  'floor-lamp-brass': { badge: summer, sponsored: true },
  'table-lamp-terracotta': { flash: { off: 48, pieces: 40, sold: 31 } },
  'carpet-rust': { badge: fresh },
  'cushion-teal': { badge: summer },
  'plant-olive-tree': { badge: bestseller },
  'vase-sage': { stock: 2 },
  'outdoor-set-rattan': { badge: summer, sponsored: true },
  'cookware-sage': { badge: fresh },
  'dinner-set-slate': { stock: 0 },
};
