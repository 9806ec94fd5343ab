import { goBack, navigate } from '#/core/routes';
import { chooseDelivery } from '#/services/cart';

/** In place of the screen that was filled in: the way back from the checkout does not lead to it again. */
export function goToCheckout(delivery: string) {
  chooseDelivery(delivery);
  goBack();
  navigate('Checkout');
}
