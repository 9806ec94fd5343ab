import type { Text } from '../shop/types';
import { text } from './text';

/** Stock, offers and badges of a single finish. */
export interface Highlight {
  /** In every country, for the listed size. */
  stock?: number;
  /** A flash sale with a limited quantity, and the discount that applies otherwise. */
  flash?: { percentOff: number; saleQuantity: number; regularDiscountPercent?: number };
  sponsored?: boolean;
  badges?: Badge[];
  /** Shown on the product page during the flash sale. */
  banner?: string;
}

interface Badge {
  kind: 'market' | 'feature' | 'sale';
  text: Text;
}

export const hasBadge = ({ badges = [] }: Highlight, badgeKind: Badge['kind']) =>
  badges.some(({ kind }) => kind === badgeKind);

const bestsellerBadge = { kind: 'market', text: text('Bestseller', 'الأكثر مبيعاً') } as const;
const newBadge = { kind: 'feature', text: text('New', 'جديد') } as const;
const saleBadge = { kind: 'sale', text: text('Summer Sale', 'تخفيضات الصيف') } as const;

export const highlights: Record<string, Highlight> = {
  'sofa-sand': { badges: [bestsellerBadge] },
  'sofa-teal': { badges: [saleBadge], banner: 'summer-sale' },
  'sofa-blush': { stock: 0 },
  'corner-sofa-oatmeal': { badges: [bestsellerBadge], sponsored: true },
  'corner-sofa-olive': {
    flash: { percentOff: 45, saleQuantity: 20, regularDiscountPercent: 30 },
    stock: 7,
    banner: 'flash-sale',
  },
  'armchair-mustard': { badges: [newBadge] },
  'armchair-rust': { stock: 5 },
  'recliner-black': { badges: [saleBadge] },
  'ottoman-teal': { stock: 0 },
  'bed-oatmeal': { badges: [bestsellerBadge] },
  'bed-white': { stock: 3 },
  'wardrobe-walnut': { stock: 0 },
  'mattress-white': { badges: [bestsellerBadge] },
  'bedding-sage': { sponsored: true },
  'bedding-terracotta': { badges: [newBadge] },
  'dining-table-marble': { badges: [newBadge], stock: 4 },
  'dining-chair-blush': { stock: 0 },
  'dining-set-oak': { badges: [bestsellerBadge] },
  'coffee-table-marble': { sponsored: true },
  'tv-unit-walnut': {
    flash: { percentOff: 40, saleQuantity: 30 },
    stock: 21,
    banner: 'flash-sale',
  },
  'office-chair-black': { badges: [bestsellerBadge] },
  'floor-lamp-brass': { badges: [saleBadge], sponsored: true },
  'table-lamp-terracotta': { flash: { percentOff: 48, saleQuantity: 40 }, stock: 9 },
  'carpet-rust': { badges: [newBadge] },
  'cushion-teal': { badges: [saleBadge] },
  'plant-olive-tree': { badges: [bestsellerBadge] },
  'vase-sage': { stock: 2 },
  'outdoor-set-rattan': { badges: [saleBadge], sponsored: true },
  'cookware-sage': { badges: [newBadge] },
  'dinner-set-slate': { stock: 0 },
};
