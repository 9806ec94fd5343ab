import { VIEW_OFFER } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';

const defaults = {
  headerCouponLabel: 'Apply Offers & Coupons',
  headerGiftCardLabel: 'Gift Card',
  applyAllLabel: 'Apply Offers, Coupons & Gift Card',
  coupnAndBankLabel: 'Coupon & Bank Offers',
  giftCardLabel: 'Gift Card',
  enterCouponLabel: 'Enter your Coupon Code',
  confirmLabel: 'CONFIRM',
  couponOffersLabel: 'Coupon Offers',
  bankOffersLabel: 'Bank Offers',
  somethingWentWrongLabel: 'Something went wrong',
  applyLabel: 'Apply',
  errorDefault: 'Something went wrong',
  tcLbl: 'T&C Apply',
  appliedLabel: 'Applied',
  invalidCouponCodeLabel: 'Invalid Coupon Code',
};

export const useOfferTexts = () =>
  useTexts(SCREEN_NAME_MY_CART, VIEW_OFFER, defaults, 'mobileAppSpecific');
