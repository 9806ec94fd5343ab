import { useEffect, useState } from 'react';

import { VL_ONLINE_GUEST_EMAIL } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import { deviceStore } from '#/platform/deviceStore';

/** The e-mail address that a guest gave last, or ''. Undefined until the device has told it. */
export function useGuestEmail() {
  const [email, setEmail] = useState<string>();
  useEffect(() => {
    deviceStore
      .get(VL_ONLINE_GUEST_EMAIL)
      .catch(logError)
      .then((known) => setEmail(known ?? ''));
  }, []);
  return email;
}

export const keepGuestEmail = (email: string) =>
  deviceStore.set(VL_ONLINE_GUEST_EMAIL, email).catch(logError);
