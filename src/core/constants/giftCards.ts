/** Who a gift card is for. */

export const GIFT_CARD_SHARE_TO_MYSELF = 'myself';
export const GIFT_CARD_SHARE_TO_FRIEND = 'friend';
