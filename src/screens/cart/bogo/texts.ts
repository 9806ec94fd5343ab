import { BOGO_SCREEN, SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';

const defaults = {
  inTheCart: '{qty} Qty in the cart',
  free: 'FREE',
  pickFree: 'Pick Your Free Item',
  cartTotal: 'Cart Total : ',
  firstButton: 'CONTINUE SHOPPING',
  secondButton: 'GO TO CART',
};

export const useBogoTexts = () => useTexts(SCREEN_NAME_MY_CART, BOGO_SCREEN, defaults);
