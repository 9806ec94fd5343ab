import { apiResponseLog } from '#/core/report';
import { store } from '#/core/store';
import type { NavigationTrail } from '#/core/store/analytic';
import type { AddToCartItem } from '#/services/cart';

export interface ItemToAdd extends Omit<AddToCartItem, 'analytics'> {
  /** Shown in the error message if the product can’t be added. */
  name?: string | null;
  /** How the customer found the product. Defaults to the latest navigation trail. */
  trail?: NavigationTrail;
}

/** Converts a product to the input of the cart service. */
export function toItemInput({ name: _name, trail, ...item }: ItemToAdd): AddToCartItem {
  return { ...item, analytics: JSON.stringify(trail ?? store.getState().analytic.trackData) };
}

export function logAddFailure({ name: _name, trail: _trail, ...item }: ItemToAdd, error: unknown) {
  const { authToken } = store.getState().auth;
  const operation = authToken ? 'addToCart( as customer)' : 'addTocart(as guest)';
  apiResponseLog(operation, item, null, error);
}
