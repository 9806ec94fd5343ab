import { store } from '#/core/store';
import { setCartAnalyticsData, type NavigationTrail } from '#/core/store/analytic';

/** Stores the navigation trail that is sent when a product is added to the cart or wishlist. */
export function createAndStoreTrackData(trail: NavigationTrail) {
  const entries = Object.entries(trail).filter(([, value]) => value);
  store.dispatch(setCartAnalyticsData(Object.fromEntries(entries)));
}
