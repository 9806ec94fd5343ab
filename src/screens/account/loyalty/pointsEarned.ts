import { roundHalfUp } from '#/core/format';
import type { ByCountry } from '#/core/settings';

type TierRatio = { pointEarningRatio?: number | string } | undefined;

/** A country’s loyalty programme, with the earning ratio of each tier by name. */
type Programme = { isEnable?: boolean; tovraplatinum?: TierRatio } & { [tier: string]: unknown };
export type Programmes = ByCountry<Programme>;

/** The points that an amount earns. Customers without a tier see the points of the highest one. */
export function getPointsEarned(
  amount: number,
  programme?: Programme,
  tierName?: string | null,
): number {
  if (programme?.isEnable !== true || !(amount > 0)) return 0;
  const tier = programme[(tierName ?? '').toLowerCase().replace(/\s/g, '')] as TierRatio;
  const ratio =
    Number(tier?.pointEarningRatio) || Number(programme.tovraplatinum?.pointEarningRatio);
  return roundHalfUp(amount * ratio, 2) || 0;
}
