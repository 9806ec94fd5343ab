/** Delivery methods by the codes of the cart service. */

export const HOME_DELIVERY = 'duduzov';
export const CLICK_AND_COLLECT = 'clickandcollect';
export const GIFT_CARD = 'giftcard';
