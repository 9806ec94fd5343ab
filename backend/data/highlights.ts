import type { Text } from '../shop/types';
import { text } from './text';

/** What sets single finishes apart from the rest of their design. */
export interface Highlight {
  /** In every country, for the size that stands in the lists. */
  stock?: number;
  /**
   * Per cent off the regular price, for a few days and so many pieces, of which `stock` are left;
   * `usually` at other offers.
   */
  flash?: { percentOff: number; saleQuantity: number; regularDiscountPercent?: number };
  sponsored?: boolean;
  badges?: Badge[];
  /** Stands on its page for as long as the flash sale runs. */
  banner?: string;
}

interface Badge {
  kind: 'market' | 'feature' | 'sale';
  text: Text;
}

export const hasBadge = ({ badges = [] }: Highlight, wanted: Badge['kind']) =>
  badges.some(({ kind }) => kind === wanted);

const bestseller = { kind: 'market', text: text('Bestseller', 'الأكثر مبيعاً') } as const;
const fresh = { kind: 'feature', text: text('New', 'جديد') } as const;
const summer = { kind: 'sale', text: text('Summer Sale', 'تخفيضات الصيف') } as const;

export const highlights: Record<string, Highlight> = {
  'sofa-sand': { badges: [bestseller] },
  'sofa-teal': { badges: [summer], banner: 'summer-sale' },
  'sofa-blush': { stock: 0 },
  'corner-sofa-oatmeal': { badges: [bestseller], sponsored: true },
  'corner-sofa-olive': {
    flash: { percentOff: 45, saleQuantity: 20, regularDiscountPercent: 30 },
    stock: 7,
    banner: 'flash-sale',
  },
  'armchair-mustard': { badges: [fresh] },
  'armchair-rust': { stock: 5 },
  'recliner-black': { badges: [summer] },
  'ottoman-teal': { stock: 0 },
  'bed-oatmeal': { badges: [bestseller] },
  'bed-white': { stock: 3 },
  'wardrobe-walnut': { stock: 0 },
  'mattress-white': { badges: [bestseller] },
  'bedding-sage': { sponsored: true },
  'bedding-terracotta': { badges: [fresh] },
  'dining-table-marble': { badges: [fresh], stock: 4 },
  'dining-chair-blush': { stock: 0 },
  'dining-set-oak': { badges: [bestseller] },
  'coffee-table-marble': { sponsored: true },
  'tv-unit-walnut': {
    flash: { percentOff: 40, saleQuantity: 30 },
    stock: 21,
    banner: 'flash-sale',
  },
  'office-chair-black': { badges: [bestseller] },
  'floor-lamp-brass': { badges: [summer], sponsored: true },
  'table-lamp-terracotta': { flash: { percentOff: 48, saleQuantity: 40 }, stock: 9 },
  'carpet-rust': { badges: [fresh] },
  'cushion-teal': { badges: [summer] },
  'plant-olive-tree': { badges: [bestseller] },
  'vase-sage': { stock: 2 },
  'outdoor-set-rattan': { badges: [summer], sponsored: true },
  'cookware-sage': { badges: [fresh] },
  'dinner-set-slate': { stock: 0 },
};
