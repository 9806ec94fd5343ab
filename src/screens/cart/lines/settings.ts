import { MY_CART_PRODUCT_CARD } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { useSwitches, useTexts } from '#/core/settings';

const defaults = {
  item_code: '',
  grassCarpetDesc:
    'Grasscarpet: {totalArea} {areaUnit} (Length: {length} {lengthUnit}, Width: {width} {widthUnit})',
  mattressDesc:
    'Mattress: {totalArea} {areaUnit} (Length: {length} {lengthUnit}, Width: {width} {widthUnit})',
  soldBy: 'Sold By:',
  offPercentage: '{percentage}% OFF - ',
  saved_label: '',
  free: 'FREE',
  plus: ' + ',
  addFree: 'Add Your Free Item',
  deliveryNotAllowedLabel: 'Sorry! We do not deliver this product to, {address}',

  outOfStock: '',
  outOfStockError: '',
  moveToWishListLabelMobile: 'Move to Wishlist',
  addedToWishlist: '',
  generalError: '',
  removeLabel: 'Remove',
};

const switches = {
  cartItemNoOfLines: 1,
  enableExtraMessageV2: true,
  showReturnMessage: false,
  showAddressWarning: false,
  /** The unit of an area by the unit text of a line: "cm-sqm" stands for "m²". */
  ext: {} as Record<string, string>,
};

export const useCardTexts = () => useTexts(SCREEN_NAME_MY_CART, MY_CART_PRODUCT_CARD, defaults);
export const useCardSwitches = () =>
  useSwitches(SCREEN_NAME_MY_CART, MY_CART_PRODUCT_CARD, switches);
