import { useLanguage } from '#/components';
import { MY_CART_PRODUCT_CARD } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { useSwitches, useTexts } from '#/core/settings';

const words = {
  en: {
    item_code: 'Item code',
    grassCarpetDesc:
      'Grasscarpet: {totalArea} {areaUnit} (Length: {length} {lengthUnit}, Width: {width} {widthUnit})',
    mattressDesc:
      'Mattress: {totalArea} {areaUnit} (Length: {length} {lengthUnit}, Width: {width} {widthUnit})',
    soldBy: 'Sold By:',
    quantity: 'Qty',
    offPercentage: '{percentage}% OFF - ',
    saved_label: 'You saved',
    free: 'FREE',
    plus: ' + ',
    addFree: 'Add Your Free Item',
    deliveryNotAllowedLabel: 'Sorry! We do not deliver this product to, {address}',
    /** At checkout. */
    deliveryNotAllowed: 'Sorry! We do not deliver this product to, {address}',

    outOfStock: 'Out of stock',
    outOfStockError: 'No more of this is in stock',
    moveToWishListLabelMobile: 'Move to Wishlist',
    addedToWishlist: 'Saved to your wishlist',
    generalError: 'Something went wrong',
    removeLabel: 'Remove',
  },
  ar: {
    item_code: 'رمز المنتج',
    grassCarpetDesc:
      'عشب صناعي: \u2066{totalArea} {areaUnit}\u2069 (الطول: {length}\u00a0م، العرض: {width}\u00a0م)',
    mattressDesc:
      'مرتبة: \u2066{totalArea} {areaUnit}\u2069 (الطول: {length}\u00a0سم، العرض: {width}\u00a0سم)',
    soldBy: 'البائع:',
    quantity: 'الكمية',
    offPercentage: 'خصم {percentage}% - ',
    saved_label: 'وفّرت',
    free: 'مجاناً',
    plus: ' + ',
    addFree: 'أضف منتجك المجاني',
    deliveryNotAllowedLabel: 'عذراً! لا نوصّل هذا المنتج إلى {address}',
    deliveryNotAllowed: 'عذراً! لا نوصّل هذا المنتج إلى {address}',

    outOfStock: 'نفدت الكمية',
    outOfStockError: 'لا تتوفر كمية إضافية',
    moveToWishListLabelMobile: 'نقل إلى المفضلة',
    addedToWishlist: 'حُفظ في المفضلة',
    generalError: 'حدث خطأ ما',
    removeLabel: 'إزالة',
  },
};

const switches = {
  cartItemNoOfLines: 1,
  enableExtraMessageV2: true,
  showReturnMessage: false,
  showAddressWarning: false,
  /** Whether lines show their installation services. */
  enableInstallationFeature: false,
  /** The unit of an area by the unit text of a line: "cm-sqm" stands for "m²". */
  ext: {} as Record<string, string>,
};

export const useLineTexts = () =>
  useTexts(SCREEN_NAME_MY_CART, MY_CART_PRODUCT_CARD, words[useLanguage()]);
export const useLineSwitches = () =>
  useSwitches(SCREEN_NAME_MY_CART, MY_CART_PRODUCT_CARD, switches);
