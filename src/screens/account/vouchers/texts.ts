import { SCREEN_NAME_COUPONS_AND_VOUCHERS, SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';

const defaultTexts = {
  header: 'Coupons & Vouchers',
  howToUseLabel: 'How to use',
  termsAndConditionsLabel: 'Terms and Conditions',
  emptyLabelHeader: 'No Vouchers or Coupons Available',
  emptyDEscription:
    'We currently do not have any vouchers or coupons. Please check back later for new offers.',
  expiryLabel: 'Expiry',
  seeMore: 'See more',
  validTill: 'Valid till',
  copyLabel: 'Copy',
  copiedLabel: 'Copied to clipboard!',
};

export const useVoucherTexts = () =>
  useTexts(SCREEN_NAME_MY_ACCOUNT, SCREEN_NAME_COUPONS_AND_VOUCHERS, defaultTexts);
