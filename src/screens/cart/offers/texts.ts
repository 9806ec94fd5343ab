import { useLanguage } from '#/components';
import { VIEW_OFFER } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';

const words = {
  en: {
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
  },
  ar: {
    headerCouponLabel: 'استخدم العروض والقسائم',
    headerGiftCardLabel: 'بطاقة هدايا',
    applyAllLabel: 'العروض والقسائم وبطاقات الهدايا',
    coupnAndBankLabel: 'القسائم وعروض البنوك',
    giftCardLabel: 'بطاقة هدايا',
    enterCouponLabel: 'أدخل رمز القسيمة',
    confirmLabel: 'تأكيد',
    couponOffersLabel: 'عروض القسائم',
    bankOffersLabel: 'عروض البنوك',
    somethingWentWrongLabel: 'حدث خطأ ما',
    applyLabel: 'تطبيق',
    errorDefault: 'حدث خطأ ما',
    tcLbl: 'تطبق الشروط والأحكام',
    appliedLabel: 'مُطبّقة',
    invalidCouponCodeLabel: 'رمز القسيمة غير صالح',
  },
};

export const useOfferTexts = () =>
  useTexts(SCREEN_NAME_MY_CART, VIEW_OFFER, words[useLanguage()], 'mobileAppSpecific');
