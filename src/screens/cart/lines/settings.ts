import { MY_CART_PRODUCT_CARD } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { useConfig, useTexts } from '#/core/settings';

const defaults = {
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
  outOfStockError: 'No more in stock',
  moveToWishListLabelMobile: 'Move to Wishlist',
  addedToWishlist: 'Added to your wishlist',
  generalError: 'Something went wrong',
  removeLabel: 'Remove',
};

const configDefaults = {
  cartItemNoOfLines: 1,
  enableExtraMessageV2: true,
  showReturnMessage: false,
  showAddressWarning: false,
  enableInstallationFeature: false,
  /** The area unit for each unit of a line: "m²" for "cm-sqm". */
  ext: {} as Record<string, string>,
};

export const useLineTexts = () => useTexts(SCREEN_NAME_MY_CART, MY_CART_PRODUCT_CARD, defaults);
export const useLineConfig = () =>
  useConfig(SCREEN_NAME_MY_CART, MY_CART_PRODUCT_CARD, configDefaults);
