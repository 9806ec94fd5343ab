import { COMPONENT_NAME_GIFT_CARD_PAGE_DATA } from '#/core/constants/componentKeys';
import { SCREEN_NAME_GIFT_CARD } from '#/core/constants/screens';
import type { GiftCardType } from '#/core/records/giftCards';
import { type ByCountry, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';

const defaults = {
  giftAFriend: '',
  buyForYourself: '',
  chooseAnAmount: '',
  selectGiftCardType: 'Select gift card type',
  recipientDetails: '',
  howYouWantToSendTheGiftCard: 'How Do you want to send the Gift Card?',
  addTheRecipientDetails: '',
  nameLabel: '',
  recipientNameRequired: 'Please enter the recipient’s name',
  recipientEmailRequired: 'Please enter the recipient’s email address',
  recipientMobileRequired: 'Please enter the recipient’s mobile number',
  email: '',
  mobile: '',
  doYouAlsoWantToSendGiftCardThroughSMS: 'Do you also want to send Gift Card through SMS?',
  writeNote: '',
  whenYouWantToDeliver: '',
  immediately: '',
  schedule: '',
  chooseADateAndTime: '',
  pleaseChooseADateAndTime: 'Please choose a Date and Time',
  continueLabel: '',
  amount: '',
  cardType: '',
  to: '',
  scheduleOn: '',
  edit: '',
  yourContactDetails: '',
  firstName: '',
  lastName: '',
  payByCreditDebitCard: '',
  proceedToPayment: '',
  PleaseClickHereToViewGiftCard: 'Please click here to view Gift Card',
  termsAndConditions: 'Terms & Conditions',
  tcLink: '/',
};

const settingsKey = [SCREEN_NAME_GIFT_CARD, COMPONENT_NAME_GIFT_CARD_PAGE_DATA] as const;

export const useGiftCardTexts = () => useTexts(...settingsKey, defaults);

const noCardTypes: ByCountry<{ giftCards?: GiftCardType[] }> = {};

/** The designs available in the store’s country. */
export function useCardTypes(): GiftCardType[] {
  const country = useAppSelector((state) => state.auth.country);
  const types = useTexts(...settingsKey, noCardTypes)[country]?.giftCards ?? [];
  return types.filter(({ name }) => name);
}
