import { useEffect, useEffectEvent } from 'react';

import type { Checkout } from '../../checkout';

/** Makes the "Place order" button submit this form while it’s mounted. */
export function useSubmitOnPlaceOrder({ registerForm }: Checkout, submit: () => void) {
  const handleSubmit = useEffectEvent(submit);
  const register = useEffectEvent(registerForm);
  useEffect(() => register(() => handleSubmit()), []);
}
