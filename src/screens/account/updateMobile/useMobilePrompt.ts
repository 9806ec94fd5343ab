import { useEffect } from 'react';

import { openSheet } from '#/core/sheets';

/**
 * Wallets and store orders are looked up by mobile number. Customers may not have one, for example after
 * their first sign-in with Google, which removes an unverified number.
 */
export function useMobilePrompt(isMobileMissing: boolean) {
  useEffect(() => {
    if (isMobileMissing) openSheet('updateMobile');
  }, [isMobileMissing]);
}
