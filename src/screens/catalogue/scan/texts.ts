import { useLanguage } from '#/components';
import { WISHLIST_DATA } from '#/core/constants/componentKeys';
import { SCREEN_NAME_WISHLIST } from '#/core/constants/screens';
import { fillEmptyWithDefaults, useTexts } from '#/core/settings';

const defaults = {
  scanText: 'Scan Barcode / QR Code',
  scanSubText: 'Recently scanned Products',
};

const translations = {
  en: {
    cameraReason: 'To scan barcodes and qr-codes of the products',
    typeCode: 'Or enter the item code',
    find: 'Find',
    noCode: 'This isn’t a valid item code',
    noProduct: 'No product matches this code',
  },
  ar: {
    cameraReason: 'لمسح الباركود ورموز الاستجابة السريعة للمنتجات',
    typeCode: 'أو اكتب رمز المنتج',
    find: 'بحث',
    noCode: 'هذا ليس رمز منتج',
    noProduct: 'لا يوجد لدينا منتج بهذا الرمز',
  },
};

/** Every scanner uses the texts of the wishlist screen. */
export function useScanTexts() {
  const texts = useTexts(SCREEN_NAME_WISHLIST, WISHLIST_DATA, defaults);
  return { ...fillEmptyWithDefaults(defaults, texts), ...translations[useLanguage()] };
}
