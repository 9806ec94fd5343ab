import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { reportScreen } from '#/core/analytics';
import { EVENT_NAME_SCREEN_VIEW, EVENT_NAME_SCREEN_VIEW_COMPLETE } from '#/core/constants/events';
import { SCREEN_NAME_WISHLIST } from '#/core/constants/screens';
import { useInternetReachable } from '#/core/device';
import { useAppSelector } from '#/core/store';
import { getWishlist } from '#/services/wishlist';

/** Asks for the wishlist each time the screen comes into view; a guest has none. */
export function useFreshWishlist() {
  const isFocused = useIsFocused();
  const { isInternetReachable } = useInternetReachable();
  const isCustomer = useAppSelector(({ auth }) => Boolean(auth.authToken));
  const [attempt, setAttempt] = useState(0);
  const [outcome, setOutcome] = useState<'known' | 'failed'>();
  const isSeen = isFocused && isInternetReachable === true;

  useEffect(() => {
    if (isSeen) reportScreen(EVENT_NAME_SCREEN_VIEW, SCREEN_NAME_WISHLIST);
  }, [isSeen]);

  useEffect(() => {
    if (!isSeen || !isCustomer) return undefined;
    let isLatest = true;
    void getWishlist().then(({ success }) => {
      if (isLatest) setOutcome(success ? 'known' : 'failed');
    });
    return () => void (isLatest = false);
  }, [isSeen, isCustomer, attempt]);

  const phase = isCustomer ? (outcome ?? 'loading') : 'known';
  const products = useAppSelector(({ wishlist }) => wishlist.wishlistProductList);
  const isShown = phase !== 'loading';
  useEffect(() => {
    if (isShown) reportScreen(EVENT_NAME_SCREEN_VIEW_COMPLETE, SCREEN_NAME_WISHLIST);
  }, [isShown, products]);

  function retry() {
    setOutcome(undefined);
    setAttempt(attempt + 1);
  }
  return { phase, retry };
}
