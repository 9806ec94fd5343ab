import { CLICK_AND_COLLECT } from '#/core/constants/delivery';
import type { CartOutput } from '#/core/records/cart';

/** Whether the shopper fetches the order from a store. Every other one is brought home. */
export const isPickupCart = ({ deliveryMethod }: Partial<CartOutput>) =>
  deliveryMethod?.code === CLICK_AND_COLLECT;
