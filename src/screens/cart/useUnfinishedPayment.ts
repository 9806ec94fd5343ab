import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { logError } from '#/core/report';
import { useAsyncAction } from '#/core/useAsyncAction';
import type { PaymentStatus } from '#/services/payments/settle';

import { checkUnfinishedPayment, restoreUnfinishedOrder } from './resolvePayment';

/**
 * The status of the customer’s last payment, "unknown" if it has no result, and a function that returns its items to
 * the cart. Only checks while the screen is focused, as one in front of it may be handling the payment.
 */
export function useUnfinishedPayment() {
  const isFocused = useIsFocused();
  const [status, setStatus] = useState<PaymentStatus | 'checking' | undefined>('checking');

  useEffect(() => {
    if (isFocused) checkUnfinishedPayment().then(setStatus, logError);
  }, [isFocused]);

  const [isRestoring, restore] = useAsyncAction(async () => {
    await restoreUnfinishedOrder();
    setStatus(await checkUnfinishedPayment());
  });
  return { status, isRestoring, restore };
}
