import { addToCartLogEvent, reportClick } from '#/core/analytics';
import { formatList, replaceVariables } from '#/core/format';
import type { WishlistProduct } from '#/core/records/customer';
import { apiResponseLog, errorToast, showFeedbackToast } from '#/core/report';
import { store } from '#/core/store';
import { getCartErrorMessage } from '#/services/cart';
import type { ActionError } from '#/services/clients/result';
import {
  moveToCart,
  removeAllProductsFromWishlist,
  removeSingleProductFromWishlist,
} from '#/services/wishlist';

import { openIfOptionsRequired, findSkusWithRequiredOptions } from '../actions/requiredOptions';
import { readWishlistTexts } from './texts';

export async function removeProductFromWishlist({ _id }: WishlistProduct) {
  const { success } = await removeSingleProductFromWishlist(_id);
  if (!success) errorToast();
}

export async function removeAllProducts(products: WishlistProduct[]) {
  const { success } = await removeAllProductsFromWishlist(products);
  if (!success) errorToast();
}

export async function moveProductToCart(product: WishlistProduct) {
  if (await openIfOptionsRequired(product._id)) return;
  const { moved, error } = await moveToCart([product]);
  if (moved.length === 0) {
    apiResponseLog('saveCartItemCustomer(from wishlist)', { sku: product._id }, null, error);
    showError(error);
    return;
  }
  reportMoved(moved, readWishlistTexts().productMoved);
  addToCartLogEvent({
    dataDefinition: 'korva',
    productData: { ...product, listName: 'wishlist' } as WishlistProduct,
    cartData: store.getState().cart.cartData,
  });
}

/** Leaves products that can’t be added in the wishlist, and reports how many were moved. */
export async function moveAllProductsToCart(products: WishlistProduct[]) {
  const skusWithOptions = await findSkusWithRequiredOptions(products.map(({ _id }) => _id));
  const movable = products.filter(({ _id }) => !skusWithOptions.includes(_id));
  const { moved, error } = await moveToCart(movable);
  const optionsText = getOptionsText(products.filter((product) => !movable.includes(product)));
  if (movable.length === 0) errorToast(optionsText);
  else if (moved.length === 0) showError(error);
  else
    reportMoved(
      moved,
      [getMovedText(moved.length, products.length), optionsText].join('\n').trim(),
    );
  reportClick('move_all_wishlist_to_cart');
}

const chooseOptionsText = {
  en: 'Choose your options on the product page first: {names}',
  ar: 'يتم اختيار المقاس أو القطع من صفحة المنتج: {names}',
};

function getOptionsText(products: WishlistProduct[]) {
  if (products.length === 0) return '';
  const names = formatList(products.map(({ name }) => name));
  return replaceVariables(chooseOptionsText[store.getState().auth.language], { names });
}

const stillSaved = {
  en: 'Added to your cart, but still in your wishlist: {names}',
  ar: 'أصبح في سلتك وما زال في المفضلة ما يلي: {names}',
};

/**
 * Reports products that couldn’t be removed from the wishlist after they were added to the cart.
 */
function reportMoved(moved: WishlistProduct[], message: string) {
  const { auth, wishlist } = store.getState();
  const notRemoved = moved.filter(({ _id }) => wishlist.wishlistSkuList.includes(_id));
  const names = formatList(notRemoved.map(({ name }) => name));
  if (notRemoved.length === 0) showFeedbackToast({ type: 'success', message });
  else errorToast(replaceVariables(stillSaved[auth.language], { names }));
}

const someMoved: Record<string, string> = {
  en: '{moved} of {all} products moved to your cart',
  ar: 'أُضيف {moved} من أصل {all} من المنتجات إلى السلة',
};

function getMovedText(moved: number, all: number) {
  if (moved === all) return readWishlistTexts().productsMoved;
  const { language } = store.getState().auth;
  return replaceVariables(someMoved[language] ?? '', { moved, all });
}

const showError = (error: ActionError | null) =>
  showFeedbackToast({ type: 'error', message: getCartErrorMessage(error) });
