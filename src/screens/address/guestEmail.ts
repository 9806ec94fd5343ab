import { useEffect, useState } from 'react';

import { VL_ONLINE_GUEST_EMAIL } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';

/** The email address that the guest last entered, or ''. */
export async function readGuestEmail(): Promise<string> {
  const email = await VL_ONLINE_GUEST_EMAIL.get().catch(logError);
  return email ?? '';
}

/** Undefined while it’s read from storage. */
export function useGuestEmail() {
  const [email, setEmail] = useState<string>();
  useEffect(() => void readGuestEmail().then(setEmail), []);
  return email;
}

export const saveGuestEmail = (email: string) => VL_ONLINE_GUEST_EMAIL.set(email).catch(logError);
