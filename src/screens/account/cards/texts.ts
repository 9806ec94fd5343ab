import { MY_LINKS } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';

const defaultTexts = {
  headerLabel: 'Card Details',
  subHeaderLabel: 'Credit / Debit Card Information',
  cardEndingInLabel: 'Card ending in {lastFour}',
  installmentPalnsAvialable: 'Installment plans available',
  expiredLabel: 'Expired',

  noSavedCards: 'No Saved Cards',
  youDontHaveLabel: 'You don’t have any saved payment methods.',

  removeCardLabel: 'Remove your card?',
  deleteDescription:
    'Are you sure you want to delete the card ending in {lastFour}? Keeping your card saved ensures faster and more convenient payments.',
  deleteYourCardLabel: 'DELETE YOUR CARD',
  cancelLabel: 'CANCEL',
  cardDeleted: 'Card Successsfully Deleted',
  cardDeletionFailed: 'Card deletion failed',
};

export type SavedCardTexts = typeof defaultTexts;

export const useSavedCardTexts = (): SavedCardTexts =>
  useTexts(SCREEN_NAME_MY_ACCOUNT, MY_LINKS, defaultTexts, 'mobileAppSpecific');
