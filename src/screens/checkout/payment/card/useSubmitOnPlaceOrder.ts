import { useEffect, useEffectEvent } from 'react';

import type { PaymentPanelProps } from '../pay';

/** Makes the "Place order" button submit this form while it’s mounted. */
export function useSubmitOnPlaceOrder(
  registerForm: PaymentPanelProps['registerForm'],
  submit: () => void,
) {
  const handleSubmit = useEffectEvent(submit);
  const register = useEffectEvent(registerForm);
  useEffect(() => register(() => handleSubmit()), []);
}
