import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { GUEST_USER_SHIPPING_ADDRESS } from '#/core/constants/storageKeys';
import { getDefaultAddress } from '#/core/format';
import type { GuestShippingAddress } from '#/core/records/customer';
import { logError } from '#/core/report';
import { useAppSelector } from '#/core/store';
import { deviceStore } from '#/platform/deviceStore';

/** Where the order goes: the customer's default address, or what the guest typed last. */
export function useShippingAddress(given?: GuestShippingAddress): GuestShippingAddress | undefined {
  const isSignedIn = useAppSelector((state) => !!state.auth.authToken);
  const saved = useAppSelector((state) => getDefaultAddress(state.auth.userProfile));
  const [typed, setTyped] = useState(given);
  // Another screen may have changed it meanwhile.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused || isSignedIn) return;
    deviceStore
      .get(GUEST_USER_SHIPPING_ADDRESS)
      .then((text) => setTyped(text ? JSON.parse(text) : undefined))
      .catch(logError);
  }, [isFocused, isSignedIn]);
  if (isSignedIn) return saved ?? undefined;
  return typed?.telephone ? { ...typed, _id: 'guest' } : undefined;
}
