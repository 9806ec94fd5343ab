import type {
  GIFT_CARD_SHARE_TO_FRIEND,
  GIFT_CARD_SHARE_TO_MYSELF,
} from '#/core/constants/giftCards';

/** A gift card as the customer has filled it in. */
export interface GiftCardForm {
  shareTo: typeof GIFT_CARD_SHARE_TO_FRIEND | typeof GIFT_CARD_SHARE_TO_MYSELF;
  cardType: GiftCardType;
  recipient: GiftCardRecipient;
  contact: GiftCardContact;
}

/** A gift card design. */
export interface GiftCardType {
  name?: string;
  type?: string;
  thumbImage?: string;
}

export interface GiftCardRecipient {
  name: string;
  email: string;
  mobile: string;
  shouldNotifyBySms: boolean;
  note: string;
  isScheduled: boolean;
  /** ISO date, or empty to send the card as soon as it’s paid. */
  deliverAt: string;
}

/** The buyer. */
export interface GiftCardContact {
  firstName: string;
  lastName: string;
  email: string;
  mobile: string;
}
