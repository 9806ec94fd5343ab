import { useEffect, useEffectEvent } from 'react';

import type { Checkout } from '../../checkout';

/** The button that places the order sends this form first, for as long as it is shown. */
export function useSubmitOnPlaceOrder({ registerForm }: Checkout, submit: () => void) {
  const send = useEffectEvent(submit);
  const announce = useEffectEvent(registerForm);
  useEffect(() => announce(() => send()), []);
}
