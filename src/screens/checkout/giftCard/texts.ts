import { COMPONENT_NAME_GIFT_CARD_PAGE_DATA } from '#/core/constants/componentKeys';
import { SCREEN_NAME_GIFT_CARD } from '#/core/constants/screens';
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

const component = [SCREEN_NAME_GIFT_CARD, COMPONENT_NAME_GIFT_CARD_PAGE_DATA] as const;

export const useGiftCardTexts = () => useTexts(...component, defaults);

/** How a gift card can look. */
export interface CardType {
  name?: string;
  type?: string;
  thumbImage?: string;
}

const noTypes: ByCountry<{ giftCards?: CardType[] }> = {};

/** Those of the store country that have a name. */
export function useCardTypes(): CardType[] {
  const country = useAppSelector((state) => state.auth.country);
  const types = useTexts(...component, noTypes)[country]?.giftCards ?? [];
  return types.filter(({ name }) => name);
}
