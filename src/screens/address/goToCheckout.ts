import { goBack, navigate } from '#/core/routes';

/** Replaces the address screen, so that going back from the checkout does not lead to it again. */
export function goToCheckout() {
  goBack();
  navigate('Checkout');
}
