import type { BalanceType } from './cart/balances';
import type { MinorUnits } from './money';

/** An amount on a bill: positive for costs, negative for discounts and payments from balances. */
export interface BillEntry {
  kind: ItemKind | ChargeKind | BalanceType;
  amount: MinorUnits;
  /** The ID of the cart line it belongs to. */
  line?: string;
  /** The ID of the coupon that gives this discount. */
  coupon?: string;
}

type ItemKind = 'goods' | 'promotion' | 'coupon';

const chargeKinds = ['installation', 'assembly', 'shipping', 'express', 'payment'] as const;
type ChargeKind = (typeof chargeKinds)[number];

export const isCharge = ({ kind }: BillEntry): boolean =>
  chargeKinds.some((charge) => charge === kind);

/** The sum of all entries, or of those of the given kinds. */
export const sumOf = (entries: BillEntry[], ...kinds: BillEntry['kind'][]): MinorUnits =>
  entries.reduce(
    (sum, { kind, amount }) => (kinds.length === 0 || kinds.includes(kind) ? sum + amount : sum),
    0,
  );

/** The cost of a line after discounts. */
export const lineTotalOf = (entries: BillEntry[], { id }: { id: string }): MinorUnits =>
  sumOf(
    entries.filter(({ line }) => line === id),
    'goods',
    'promotion',
    'coupon',
  );
