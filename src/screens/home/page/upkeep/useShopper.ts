import { useEffect } from 'react';

import { useInternetReachable } from '#/core/device';
import { store, useAppSelector } from '#/core/store';
import { setGuestUserProfile } from '#/core/store/auth';
import { viewCart } from '#/services/cart';
import { getCustomerProfile } from '#/services/customer';
import { getWishlist } from '#/services/wishlist';

/** Brings what the shopper has in the shop, and again for whoever signs in or out. */
export function useShopper() {
  const authToken = useAppSelector(({ auth }) => auth.authToken);
  const guestToken = useAppSelector(({ auth }) => auth.guestToken);
  const isOffline = useInternetReachable().isInternetReachable === false;

  useEffect(() => {
    if (isOffline) return;
    if (authToken) {
      void viewCart();
      void getWishlist();
      void getCustomerProfile();
    } else {
      if (guestToken) void viewCart();
      const { country, language } = store.getState().auth;
      store.dispatch(setGuestUserProfile({ country, language }));
    }
  }, [authToken, guestToken, isOffline]);
}
