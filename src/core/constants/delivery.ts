/** The cart service’s codes of delivery methods. */

export const HOME_DELIVERY = 'duduzov';
export const CLICK_AND_COLLECT = 'clickandcollect';
export const GIFT_CARD = 'giftcard';
