import type { BalanceType } from './cart/balances';
import type { MinorUnits } from './money';

/** One amount on a bill: above 0 what it adds, below 0 what it takes off. */
export interface BillEntry {
  kind: Good | Charge | BalanceType;
  amount: MinorUnits;
  /** The line that it belongs to. */
  line?: string;
  /** The lines that cause a charge; without them, all of the order. */
  causedBy?: string[];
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
export const isCharge = ({ kind }: BillEntry): boolean => charges.some((charge) => charge === kind);

/** Every total is a sum of entries: of some kinds, or of all. */
export const sumOf = (entries: BillEntry[], ...kinds: BillEntry['kind'][]): MinorUnits =>
  entries.reduce(
    (sum, { kind, amount }) => (kinds.length === 0 || kinds.includes(kind) ? sum + amount : sum),
    0,
  );

/** What the goods of a line cost in the end. */
export const lineTotalOf = (entries: BillEntry[], { id }: { id: string }): MinorUnits =>
  sumOf(
    entries.filter(({ line }) => line === id),
    'goods',
    'promotion',
    'coupon',
  );
