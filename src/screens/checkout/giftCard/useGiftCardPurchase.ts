import { useEffect, useEffectEvent, useState } from 'react';

import { useForm, useValidationRules } from '#/components';
import { GIFT_CARD_SHARE_TO_FRIEND, GIFT_CARD_SHARE_TO_MYSELF } from '#/core/constants/giftCards';
import { findMobileByCountry } from '#/core/format';
import { useAppSelector } from '#/core/store';

import { type CardType, useGiftCardTexts } from './texts';

export type ShareTo = typeof GIFT_CARD_SHARE_TO_FRIEND | typeof GIFT_CARD_SHARE_TO_MYSELF;

const nobody = {
  name: '',
  email: '',
  mobile: '',
  isToldBySms: false,
  note: '',
  isScheduled: false,
  /** When it is sent, as an ISO text; as soon as it is paid without one. */
  deliverAt: '',
};
const nobodyYet = { firstName: '', lastName: '', email: '', mobile: '' };

export type Recipient = typeof nobody;
export type Contact = typeof nobodyYet;

/** What the shopper has told of the gift. Each step opens once the one before it is done. */
export function useGiftCardPurchase() {
  const [shareTo, setShareTo] = useState<ShareTo>(GIFT_CARD_SHARE_TO_FRIEND);
  const [cardType, chooseCardType] = useState<CardType>();
  const recipient = useRecipient();
  const contact = useContact();
  const isForFriend = shareTo === GIFT_CARD_SHARE_TO_FRIEND;
  const isContactOpen = !!cardType && (!isForFriend || recipient.isConfirmed);
  return {
    shareTo,
    isForFriend,
    share(to: ShareTo) {
      setShareTo(to);
      chooseCardType(undefined);
      recipient.edit();
      contact.edit();
    },
    cardType,
    chooseCardType,
    recipient,
    contact,
    isContactOpen,
    isReadyToPay: isContactOpen && contact.isConfirmed,
  };
}

export type GiftCardPurchase = ReturnType<typeof useGiftCardPurchase>;

function useRecipient() {
  const { pleaseChooseADateAndTime } = useGiftCardTexts();
  const { firstName, email, mobile } = useValidationRules();
  const [isConfirmed, setConfirmed] = useState(false);
  const form = useForm(
    nobody,
    ({ isToldBySms, isScheduled }) => [
      { ...firstName, name: 'name' },
      email,
      ...(isToldBySms ? [mobile] : []),
      ...(isScheduled
        ? [{ name: 'deliverAt', requiredMessage: pleaseChooseADateAndTime } as const]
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
    nobodyYet,
    // Customers cannot change theirs here.
    [firstName, lastName, ...(isGuest ? [email] : []), mobile],
    { onSubmit: () => setConfirmed(true) },
  );

  const fillIn = useEffectEvent(() => {
    if (!userProfile?._id) return;
    form.change({
      firstName: userProfile.firstName ?? '',
      lastName: userProfile.lastName ?? '',
      email: userProfile.email ?? '',
      mobile: findMobileByCountry(userProfile, country) ?? '',
    });
  });
  useEffect(() => fillIn(), [userProfile]);

  return { form, isGuest, isConfirmed, edit: () => setConfirmed(false) };
}
