import { goBack, navigate } from '#/core/routes';

/** In place of the screen that was filled in: the way back from the checkout does not lead to it again. */
export function goToCheckout() {
  goBack();
  navigate('Checkout');
}
