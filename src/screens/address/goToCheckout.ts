import { goBack, navigate } from '#/core/routes';

/** Replaces the address screen, so that going back from checkout skips it. */
export function goToCheckout() {
  goBack();
  navigate('Checkout');
}
