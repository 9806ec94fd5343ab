/** For whom a gift card is bought. */

export const GIFT_CARD_SHARE_TO_MYSELF = 'myself';
export const GIFT_CARD_SHARE_TO_FRIEND = 'friend';
