import type { PurseName } from './cart/purses';
import type { Coins } from './money';

/** One amount on a bill: above 0 what it adds, below 0 what it takes off. */
export interface Entry {
  kind: Good | Charge | PurseName;
  amount: Coins;
  /** The line that it belongs to. */
  line?: string;
  /** The lines that cause a charge; without them, all of the order. */
  causes?: string[];
  /** The coupon that takes it off. */
  coupon?: string;
  /** A charge that is no longer owed, whatever leaves the order after it. */
  isWaived?: boolean;
}

/** What goods cost, and what is taken off for them. */
type Good = 'goods' | 'promotion' | 'coupon';

const charges = ['installation', 'assembly', 'shipping', 'express', 'payment'] as const;
type Charge = (typeof charges)[number];

/** Whether an entry is a part of what an order costs besides its goods. */
export const isCharge = ({ kind }: Entry): boolean => charges.some((charge) => charge === kind);

/** Every total is a sum of entries: of some kinds, or of all. */
export const sumOf = (entries: Entry[], ...kinds: Entry['kind'][]): Coins =>
  entries.reduce(
    (sum, { kind, amount }) => (kinds.length === 0 || kinds.includes(kind) ? sum + amount : sum),
    0,
  );

/** What the goods of a line cost in the end. */
export const costOf = (entries: Entry[], { id }: { id: string }): Coins =>
  sumOf(
    entries.filter(({ line }) => line === id),
    'goods',
    'promotion',
    'coupon',
  );
