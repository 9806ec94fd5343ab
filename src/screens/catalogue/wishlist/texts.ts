import { WISHLIST_DATA } from '#/core/constants/componentKeys';
import { SCREEN_NAME_WISHLIST } from '#/core/constants/screens';
import { readTexts, useTexts } from '#/core/settings';

const defaults = {
  wishListLabel: '{num_of_items} Item(s) in your wishlist',
  emptyWishListLabel: 'Your wishlist is empty',
  emptyScreenMsgTitle: 'Nothing saved yet',
  emptyScreenMsgDesc: 'Tap the heart on a product to save it here.',
  continueShoppingBtnLabel: 'CONTINUE SHOPPING',

  moveToCartBtnLabel: 'MOVE TO CART',
  productMoved: 'Product moved to the cart..',
  removeAllBtnLabel: 'REMOVE ALL',
  moveAllToCartBtnLabel: 'MOVE ALL TO CART',
  productsMoved: 'Product(s) are added to the cart',
  wishlistAddedSuccess: 'Successully added to your wishlist',
};

const setting = [SCREEN_NAME_WISHLIST, WISHLIST_DATA, defaults] as const;

export const useWishlistTexts = () => useTexts(...setting);
export const readWishlistTexts = () => readTexts(...setting);
