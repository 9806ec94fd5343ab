import { addToCartLogEvent, reportClick } from '#/core/analytics';
import { GENERIC_ERROR_MESSAGE } from '#/core/constants/errors';
import { formatList, replaceVariables } from '#/core/format';
import type { WishlistProduct } from '#/core/records/customer';
import { apiResponseLog, errorToast, showFeedbackToast } from '#/core/report';
import { store } from '#/core/store';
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
    showRefusal(error?.message);
    return;
  }
  showMoved(moved, readWishlistTexts().productMoved);
  addToCartLogEvent({
    dataDefinition: 'korva',
    productData: { ...product, listName: 'wishlist' } as WishlistProduct,
    cartData: store.getState().cart.cartData,
  });
}

/** What the cart does not take stays where it is, and the shopper hears how many went. */
export async function moveAllProductsToCart(products: WishlistProduct[]) {
  const toChoose = await findSkusWithRequiredOptions(products.map(({ _id }) => _id));
  const ready = products.filter(({ _id }) => !toChoose.includes(_id));
  const { moved, error } = await moveToCart(ready);
  const left = choiceText(products.filter((product) => !ready.includes(product)));
  if (ready.length === 0) errorToast(left);
  else if (moved.length === 0) showRefusal(error?.message);
  else showMoved(moved, [movedText(moved.length, products.length), left].join('\n').trim());
  reportClick('move_all_wishlist_to_cart');
}

const toBeChosen = {
  en: 'Choose your options on the product page first: {names}',
  ar: 'يتم اختيار المقاس أو القطع من صفحة المنتج: {names}',
};

/** Why some products stay where they are. */
function choiceText(products: WishlistProduct[]) {
  if (products.length === 0) return '';
  const names = formatList(products.map(({ name }) => name));
  return replaceVariables(toBeChosen[store.getState().auth.language], { names });
}

const stillSaved = {
  en: 'Added to your cart, but still in your wishlist: {names}',
  ar: 'أصبح في سلتك وما زال في المفضلة ما يلي: {names}',
};

/** What could not be taken off the wishlist is in both places. */
function showMoved(moved: WishlistProduct[], message: string) {
  const { auth, wishlist } = store.getState();
  const stayed = moved.filter(({ _id }) => wishlist.wishlistSkuList.includes(_id));
  const names = formatList(stayed.map(({ name }) => name));
  if (stayed.length === 0) showFeedbackToast({ type: 'success', message });
  else errorToast(replaceVariables(stillSaved[auth.language], { names }));
}

const someMoved: Record<string, string> = {
  en: '{moved} of {all} products moved to your cart',
  ar: 'أُضيف {moved} من أصل {all} من المنتجات إلى السلة',
};

function movedText(moved: number, all: number) {
  if (moved === all) return readWishlistTexts().productsMoved;
  const { language } = store.getState().auth;
  return replaceVariables(someMoved[language] ?? '', { moved, all });
}

const showRefusal = (reason = '') =>
  showFeedbackToast({
    type: 'error',
    message: GENERIC_ERROR_MESSAGE(store.getState().auth.language, reason),
  });
