import { useIsFocused } from '@react-navigation/native';
import { skipToken, useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';

import { reportScreen } from '#/core/analytics';
import { EVENT_NAME_SCREEN_VIEW, EVENT_NAME_SCREEN_VIEW_COMPLETE } from '#/core/constants/events';
import { SCREEN_NAME_WISHLIST } from '#/core/constants/screens';
import { useInternetReachable } from '#/core/device';
import { useQueryKeys } from '#/core/queryKeys';
import { useAppSelector } from '#/core/store';
import { fetchWishlist } from '#/services/wishlist';

/** Refetches the wishlist whenever the screen is focused or the connection returns. */
export function useRefetchWishlistOnFocus() {
  const isFocused = useIsFocused();
  const { isInternetReachable } = useInternetReachable();
  const isVisible = isFocused && isInternetReachable === true;
  const isCustomer = useAppSelector(({ auth }) => Boolean(auth.authToken));
  const { data, isFetching, isLoadingError, refetch } = useQuery({
    queryKey: useQueryKeys().wishlist,
    queryFn: isCustomer ? fetchWishlist : skipToken,
  });

  const handleView = useEffectEvent(() => {
    reportScreen(EVENT_NAME_SCREEN_VIEW, SCREEN_NAME_WISHLIST);
    // The initial request may still be in flight.
    if (!isFetching && isCustomer) void refetch();
  });
  useEffect(() => {
    if (isVisible) handleView();
  }, [isVisible]);

  const isLoaded = !isCustomer || Boolean(data);
  const products = useAppSelector(({ wishlist }) => wishlist.wishlistProductList);
  const isSettled = isLoaded || isLoadingError;
  useEffect(() => {
    if (isSettled) reportScreen(EVENT_NAME_SCREEN_VIEW_COMPLETE, SCREEN_NAME_WISHLIST);
  }, [isSettled, products]);

  return { products, isLoaded, hasFailed: isLoadingError, retry: refetch };
}
