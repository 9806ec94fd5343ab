import { COMPONENT_NAME_GIFT_CARD_PAGE_DATA } from '#/core/constants/componentKeys';
import { SCREEN_NAME_GIFT_CARD } from '#/core/constants/screens';
import { useConfig, useTexts } from '#/core/settings';

const defaults = {
  gitVoucherLabel: 'Redeem Gift Voucher',
  enterYourVoucher: 'Enter Your Voucher Number',
  redeemLabel: 'REDEEM',
  enterPinLabel: 'Enter {pincount} digit pin',
  verifyLabel: 'VERIFY',
  submitLabel: 'Submit',
  removeLabeL: 'Remove',
  redeemLabelSecondary: 'Redeem',
  balanceLabel: 'Balance',
  noBalanceRedeemLabel: 'Sorry, there is no balance or already redeemed in this voucher',
  invalidGiftVoucher: 'Invalid Gift Voucher PIN',
  mabrook: 'Mabrook',
  giftCardLabel: 'Gift card',
  cardRedeemed: 'Gift Card redeemed successfully',
};

const configDefaults = {
  enableGiftCard: false,
  pinCount: 4,
  /** Indexes of the sections that are initially open. This block only has number 0. */
  activeSectionByRemote: [] as number[],
};
const component = [SCREEN_NAME_GIFT_CARD, COMPONENT_NAME_GIFT_CARD_PAGE_DATA] as const;

export const useGiftCardTexts = () => useTexts(...component, defaults, 'mobileAppSpecific');
export const useGiftCardConfig = () => useConfig(...component, configDefaults);

export const useHasGiftCards = () => useGiftCardConfig().enableGiftCard;
