/*
 * Links existing loyalty memberships to customers in two steps. `sendMembershipCode` sends a code
 * to the contact, then `linkMembership` checks it and moves the membership from the shop's
 * unlinked list to the customer.
 */
import { text } from '../../data/text';
import type { Transaction } from '../balanceAccounts';
import { POINT_VALUE } from '../money';
import { ApiError, defineState } from '../state';
import type { Shop } from '../state';
import type { Customer, Language } from '../types';
import { verifyCode, sendCode } from './codes';
import { unlinkedMemberships } from './demo';

/**
 * Copied, so that removing a linked membership leaves the demo list unchanged.
 */
const memberships = defineState(() => [...unlinkedMemberships]);

const findUnlinkedMembership = (shop: Shop, contact: string) =>
  memberships(shop).find((membership) => membership.contact === contact);

/** Sends a code if the number has an unlinked membership, and returns whether it does. */
export function sendMembershipCode(shop: Shop, contact: string, language: Language): boolean {
  const hasMembership = Boolean(findUnlinkedMembership(shop, contact));
  if (hasMembership) sendCode(shop, 'loyalty', contact, language);
  return hasMembership;
}

export function linkMembership(shop: Shop, customer: Customer, contact: string, code: string) {
  // The result isn't used, so a wrong code has to throw here, before anything changes.
  verifyCode(shop, 'loyalty', contact, code);
  const membership = findUnlinkedMembership(shop, contact);
  if (!membership)
    throw new ApiError(
      text('We couldn’t find a membership for this number.', 'لا توجد عضوية لهذا الرقم.'),
    );
  // Taken off the list, so that it can't be linked twice.
  memberships(shop).splice(memberships(shop).indexOf(membership), 1);
  const { number, tier, points, earningRatio } = membership;
  // The points become one opening transaction: 250 points at 10 minor units give 2,500.
  const transactions: Transaction[] = [
    { amount: points * POINT_VALUE, type: 'earned', at: shop.now() },
  ];
  customer.loyalty = { number, tier, earningRatio, transactions };
}
