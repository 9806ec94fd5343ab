import { useEffect, useEffectEvent, useState } from 'react';

import { useForm, useValidationRules } from '#/components';
import { GIFT_CARD_SHARE_TO_FRIEND, GIFT_CARD_SHARE_TO_MYSELF } from '#/core/constants/giftCards';
import { findMobileByCountry } from '#/core/format';
import { useAppSelector } from '#/core/store';

import { type CardType, useGiftCardTexts } from './texts';

export type ShareTo = typeof GIFT_CARD_SHARE_TO_FRIEND | typeof GIFT_CARD_SHARE_TO_MYSELF;

const emptyRecipient = {
  name: '',
  email: '',
  mobile: '',
  shouldNotifyBySms: false,
  note: '',
  isScheduled: false,
  /** ISO date, or empty to send the card as soon as it’s paid. */
  deliverAt: '',
};
const emptyContact = { firstName: '', lastName: '', email: '', mobile: '' };

export type Recipient = typeof emptyRecipient;
export type Contact = typeof emptyContact;

/** The state of the gift card form. Each step opens once the previous one is confirmed. */
export function useGiftCardPurchase() {
  const [shareTo, setShareTo] = useState<ShareTo>(GIFT_CARD_SHARE_TO_FRIEND);
  const [cardType, selectCardType] = useState<CardType>();
  const recipient = useRecipient();
  const contact = useContact();
  const isForFriend = shareTo === GIFT_CARD_SHARE_TO_FRIEND;
  const isContactOpen = !!cardType && (!isForFriend || recipient.isConfirmed);
  return {
    shareTo,
    isForFriend,
    changeShareTo(to: ShareTo) {
      setShareTo(to);
      selectCardType(undefined);
      recipient.edit();
      contact.edit();
    },
    cardType,
    selectCardType,
    recipient,
    contact,
    isContactOpen,
    isReadyToPay: isContactOpen && contact.isConfirmed,
  };
}

export type GiftCardPurchase = ReturnType<typeof useGiftCardPurchase>;

function useRecipient() {
  const texts = useGiftCardTexts();
  const { email, mobile } = useValidationRules();
  const [isConfirmed, setConfirmed] = useState(false);
  const form = useForm(
    emptyRecipient,
    ({ shouldNotifyBySms, isScheduled }) => [
      { name: 'name', requiredMessage: texts.recipientNameRequired },
      { ...email, requiredMessage: texts.recipientEmailRequired },
      ...(shouldNotifyBySms ? [{ ...mobile, requiredMessage: texts.recipientMobileRequired }] : []),
      ...(isScheduled
        ? [{ name: 'deliverAt', requiredMessage: texts.pleaseChooseADateAndTime } as const]
        : []),
    ],
    { onSubmit: () => setConfirmed(true) },
  );
  return { form, isConfirmed, edit: () => setConfirmed(false) };
}

function useContact() {
  const { firstName, lastName, email, mobile } = useValidationRules();
  const { authToken, userProfile, country } = useAppSelector((state) => state.auth);
  const isGuest = !authToken;
  const [isConfirmed, setConfirmed] = useState(false);
  const form = useForm(
    emptyContact,
    // Signed-in customers can’t change their email here.
    [firstName, lastName, ...(isGuest ? [email] : []), mobile],
    { onSubmit: () => setConfirmed(true) },
  );

  const prefill = useEffectEvent(() => {
    if (!userProfile?._id) return;
    form.change({
      firstName: userProfile.firstName ?? '',
      lastName: userProfile.lastName ?? '',
      email: userProfile.email ?? '',
      mobile: findMobileByCountry(userProfile, country) ?? '',
    });
  });
  useEffect(() => prefill(), [userProfile]);

  return { form, isGuest, isConfirmed, edit: () => setConfirmed(false) };
}
