import { roundHalfUp } from '#/core/format';
import type { ByCountry } from '#/core/settings';

type Ratio = { pointEarningRatio?: number | string } | undefined;

/** A country's programme: whether there is one, and by each tier's name what its members earn. */
type Tier = { isEnable?: boolean; tovraplatinum?: Ratio } & { [tier: string]: unknown };
export type Tiers = ByCountry<Tier>;

/** The points that an amount earns. A shopper without a tier sees what the highest tier would earn. */
export function getPointsEarned(
  amount: number,
  programme?: Tier,
  tierName?: string | null,
): number {
  if (programme?.isEnable !== true || !(amount > 0)) return 0;
  const own = programme[(tierName ?? '').toLowerCase().replace(/\s/g, '')] as Ratio;
  const ratio =
    Number(own?.pointEarningRatio) || Number(programme.tovraplatinum?.pointEarningRatio);
  return roundHalfUp(amount * ratio, 2) || 0;
}
