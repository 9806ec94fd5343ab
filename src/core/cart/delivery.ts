/*
 * Recognises pickup carts; one without a delivery method doesn't count.
 */
import { CLICK_AND_COLLECT } from '#/core/constants/delivery';
import type { CartOutput } from '#/core/records/cart';

export const isPickupCart = ({ deliveryMethod }: Partial<CartOutput>) =>
  deliveryMethod?.code === CLICK_AND_COLLECT;
