import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { reportScreen } from '#/core/analytics';
import { EVENT_NAME_SCREEN_VIEW, EVENT_NAME_SCREEN_VIEW_COMPLETE } from '#/core/constants/events';
import { SCREEN_NAME_WISHLIST } from '#/core/constants/screens';
import { useInternetReachable } from '#/core/device';
import { useAppSelector } from '#/core/store';
import { useQuery } from '#/core/useQuery';
import { getWishlist } from '#/services/wishlist';

/** Asks for the wishlist each time the screen comes into view; a guest has none. */
export function useRefetchWishlistOnFocus() {
  const isFocused = useIsFocused();
  const { isInternetReachable } = useInternetReachable();
  const isSeen = isFocused && isInternetReachable === true;
  const isCustomer = useAppSelector(({ auth }) => Boolean(auth.authToken));
  const { data, isLoading, refresh } = useQuery(() => (isCustomer ? getWishlist() : undefined));

  const look = useEffectEvent(() => {
    reportScreen(EVENT_NAME_SCREEN_VIEW, SCREEN_NAME_WISHLIST);
    // The first time it is being asked for already.
    if (!isLoading) refresh();
  });
  useEffect(() => {
    if (isSeen) look();
  }, [isSeen]);

  const isKnown = !isCustomer || Boolean(data);
  const products = useAppSelector(({ wishlist }) => wishlist.wishlistProductList);
  const isShown = isKnown || !isLoading;
  useEffect(() => {
    if (isShown) reportScreen(EVENT_NAME_SCREEN_VIEW_COMPLETE, SCREEN_NAME_WISHLIST);
  }, [isShown, products]);

  return { products, isKnown, hasFailed: !isKnown && !isLoading, retry: refresh };
}
