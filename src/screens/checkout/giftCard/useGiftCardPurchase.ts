import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { useForm, useValidationRules } from '#/components';
import { GIFT_CARD_SHARE_TO_FRIEND } from '#/core/constants/giftCards';
import { findMobileByCountry } from '#/core/format';
import type { GiftCardContact, GiftCardForm, GiftCardRecipient } from '#/core/records/giftCards';
import { useParams } from '#/core/routes';
import { useAppSelector } from '#/core/store';

import { useGiftCardTexts } from './texts';

const emptyRecipient: GiftCardRecipient = {
  name: '',
  email: '',
  mobile: '',
  shouldNotifyBySms: false,
  note: '',
  isScheduled: false,
  deliverAt: '',
};
const emptyContact: GiftCardContact = { firstName: '', lastName: '', email: '', mobile: '' };

/** The state of the gift card form. Each step opens once the previous one is confirmed. */
export function useGiftCardPurchase() {
  const navigation = useNavigation();
  const { giftCard: lastOrder } = useParams<'PDP'>();
  const [shareTo, setShareTo] = useState(lastOrder?.shareTo ?? GIFT_CARD_SHARE_TO_FRIEND);
  const [cardType, selectCardType] = useState(lastOrder?.cardType);
  const recipient = useRecipient(lastOrder?.recipient);
  const contact = useContact(lastOrder?.contact);
  const isForFriend = shareTo === GIFT_CARD_SHARE_TO_FRIEND;
  const isContactOpen = !!cardType && (!isForFriend || recipient.isConfirmed);
  return {
    shareTo,
    isForFriend,
    changeShareTo(to: GiftCardForm['shareTo']) {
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
    /** Keeps the form while the customer is on a payment page, where a browser closes the app. */
    save: (giftCard: GiftCardForm) => navigation.setParams({ giftCard }),
  };
}

export type GiftCardPurchase = ReturnType<typeof useGiftCardPurchase>;

function useRecipient(lastRecipient?: GiftCardRecipient) {
  const texts = useGiftCardTexts();
  const { email, mobile } = useValidationRules();
  const [isConfirmed, setConfirmed] = useState(!!lastRecipient);
  const form = useForm(
    lastRecipient ?? emptyRecipient,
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

function useContact(lastContact?: GiftCardContact) {
  const { firstName, lastName, email, mobile } = useValidationRules();
  const { authToken, userProfile, country } = useAppSelector((state) => state.auth);
  const isGuest = !authToken;
  const [isConfirmed, setConfirmed] = useState(!!lastContact);
  const form = useForm(
    lastContact ?? emptyContact,
    // Signed-in customers can’t change their email here.
    [firstName, lastName, ...(isGuest ? [email] : []), mobile],
    { onSubmit: () => setConfirmed(true) },
  );

  const prefill = useEffectEvent(() => {
    // Keeps details that this customer has already confirmed.
    if (!userProfile?._id || (isConfirmed && userProfile.email === form.values.email)) return;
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
