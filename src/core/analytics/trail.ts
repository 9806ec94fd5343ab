import { store } from '#/core/store';
import { setCartAnalyticsData, type NavigationTrail } from '#/core/store/analytic';

/** Remembers where the shopper came from; it goes with what is put into the cart or the wishlist. */
export function createAndStoreTrackData(trail: NavigationTrail) {
  const known = Object.entries(trail).filter(([, value]) => value);
  store.dispatch(setCartAnalyticsData(Object.fromEntries(known)));
}
