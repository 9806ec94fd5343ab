import { addToCartLogEvent, type LoggedProduct } from '#/core/analytics';
import { isOfferComplete, findCartItem, renderCartData } from '#/core/cart';
import { BOGO, COMBO } from '#/core/constants/promotions';
import { findFirstImage } from '#/core/links';
import type { CartItemGroup, CartOutput } from '#/core/records/cart';
import type { ProductDetail } from '#/core/records/catalogue';
import type { ProductListItem } from '#/core/records/listing';
import { successToast, vibrateFeedbackOptions } from '#/core/report';
import { navigate } from '#/core/routes';
import { openSheet, type Sheets } from '#/core/sheets';
import { haptics } from '#/platform/haptics';

/** What to show and report once a product is in the cart. */
export interface AddToCartFeedback {
  /** Params of the add-to-cart sheet. */
  sheet?: Sheets['addToCart'];
  /** Shown in a toast instead of the sheet. */
  message?: string;
  /** Shown in a toast when the screen of the product’s offer opens. */
  offerMessage?: string;
  /** Reported to analytics as added. */
  analyticsProduct?: LoggedProduct;
}

export const sheetDataFromTile = ({ fields, images }: ProductListItem) => ({
  name: fields?.name,
  image: findFirstImage(images),
});
export const sheetDataFromProduct = ({ _id, name, media_gallery }: ProductDetail) => ({
  sku: _id,
  name,
  image: findFirstImage(media_gallery),
});

/**
 * Opens the screen of an incomplete offer, or else the add-to-cart sheet, unless the customer has
 * left the screen.
 */
export function showAddToCartFeedback(
  cartData: CartOutput,
  sku: string,
  { sheet, message, offerMessage, analyticsProduct }: AddToCartFeedback,
  isStillOnScreen: () => boolean,
) {
  if (analyticsProduct) addToCartLogEvent({ ...analyticsProduct, cartData });
  if (!isStillOnScreen()) return;
  const product = findCartItem(cartData, sku)?.product;
  const hasOffer = openOffer(cartData, product?.cart?.groupBy);
  const toastMessage = hasOffer ? offerMessage : message;
  if (toastMessage) successToast(toastMessage);
  else if (sheet && !hasOffer) {
    // A mandatory service is added automatically. The sheet shows its price.
    const service = product?.coreFields?.installation_option_mandatory ? { sku } : {};
    openSheet('addToCart', { categoryLevel2: product?.categoryLevel2, ...service, ...sheet });
  }

  if (hasOffer || toastMessage || sheet)
    haptics.trigger('notificationSuccess', vibrateFeedbackOptions);
}

/**
 * Opens the screen for completing a combo or a buy-one-get-one offer. Returns false if there’s
 * nothing to complete.
 */
function openOffer({ items }: CartOutput, offer?: Partial<CartItemGroup> | null): boolean {
  if (!offer?.id || isOfferComplete(offer)) return false;
  if (offer.ruleType === COMBO) {
    navigate('COMBO_SCREEN', { comboData: renderCartData(items)[COMBO]?.[offer.id] });
  } else if (offer.ruleType === BOGO) {
    navigate('BOGO_SCREEN', { bogoSetId: offer.id });
  } else {
    return false;
  }
  return true;
}
