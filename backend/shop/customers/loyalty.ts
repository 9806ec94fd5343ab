import { text } from '../../data/text';
import { redeemCode, sendCode } from './codes';
import { unlinkedMemberships } from './demo';
import { Refusal, part } from '../state';
import type { Shop } from '../state';
import type { Country, Customer, PointsMove } from '../types';

/** What a point pays for, in whole currency units. */
export const pointWorth: Record<Country, number> = { ae: 0.1, qa: 0.1, bh: 0.01, om: 0.01 };

const memberships = part(() => [...unlinkedMemberships]);

const unlinked = (shop: Shop, contact: string) =>
  memberships(shop).find((membership) => membership.contact === contact);

/** Sends a code to the number if a membership waits there. */
export function beginLinking(shop: Shop, contact: string): boolean {
  const isKnown = Boolean(unlinked(shop, contact));
  if (isKnown) sendCode(shop, 'loyalty', contact);
  return isKnown;
}

export function linkMembership(shop: Shop, customer: Customer, contact: string, code: string) {
  redeemCode(shop, 'loyalty', contact, code);
  const membership = unlinked(shop, contact);
  if (!membership)
    throw new Refusal(text('There is no membership for this number.', 'لا توجد عضوية لهذا الرقم.'));
  memberships(shop).splice(memberships(shop).indexOf(membership), 1);
  const { number, tier, points, earningRatio } = membership;
  customer.loyalty = { number, tier, points, earningRatio, history: [] };
}

/** Points earned or spent; the membership's history tells of them. */
export function movePoints(
  shop: Shop,
  { loyalty }: Customer,
  type: PointsMove['type'],
  points: number,
) {
  if (!loyalty) return;
  loyalty.points += type === 'reward' ? points : -points;
  loyalty.history.unshift({ type, points, date: shop.now(), merchant: 'Velmora Home' });
}
