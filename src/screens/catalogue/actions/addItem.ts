import { addToCartLogEvent, type LoggedProduct } from '#/core/analytics';
import { isOfferComplete, findCartItem, renderCartData } from '#/core/cart';
import { BOGO, COMBO } from '#/core/constants/promotions';
import { findFirstImage } from '#/core/links';
import type { CartItemGroup, CartOutput } from '#/core/records/cart';
import type { ProductDetail } from '#/core/records/catalogue';
import type { ProductListItem } from '#/core/records/listing';
import { apiResponseLog, successToast, vibrateFeedbackOptions } from '#/core/report';
import { navigate } from '#/core/routes';
import { openSheet, type Sheets } from '#/core/sheets';
import { store } from '#/core/store';
import type { NavigationTrail } from '#/core/store/analytic';
import { haptics } from '#/platform/haptics';
import { addToCartCustomer, type AddToCartItem } from '#/services/cart';

/** A product that is to go into the cart. */
export interface ItemToAdd extends Omit<AddToCartItem, 'analytics'> {
  /** As the shopper reads it if the cart refuses. */
  name?: string | null;
  /** The way that led to the product; by default the shopper's latest. */
  trail?: NavigationTrail;
}

export interface AddToCartOptions {
  /** The quantity comes on top of what the cart holds; else it is what the line is to have. */
  addToExisting?: boolean;
}

export async function addItem(
  { name: _name, trail, ...item }: ItemToAdd,
  options: AddToCartOptions & {
    storeCart?: boolean;
    expectedCartId?: string;
    reuseLastResponse?: boolean;
  },
) {
  const { analytic, auth } = store.getState();
  const analytics = JSON.stringify(trail ?? analytic.trackData);
  const result = await addToCartCustomer({ items: [{ ...item, analytics }] }, options);
  if (!result.success) {
    const operation = auth.authToken ? 'addToCart( as customer)' : 'addTocart(as guest)';
    apiResponseLog(operation, { ...item }, null, result.error);
  }
  return result;
}

/** What follows once a product is in the cart. */
export interface AddToCartFeedback {
  /** What the sheet is to tell of the product. */
  sheet?: Sheets['addToCart'];
  /** Said in place of the sheet. */
  message?: string;
  /** Said when the product belongs to an offer that goes on in a screen of its own. */
  offerMessage?: string;
  /** The product as analytics is to hear of it. */
  analyticsProduct?: LoggedProduct;
}

/** What the sheet tells of a product in a list, and of one with a page. */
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
 * Shows the screen of the product's offer, or the sheet; nothing to a shopper who has gone to
 * another screen meanwhile.
 */
export function showAddToCartFeedback(
  cartData: CartOutput,
  sku: string,
  { sheet, message, offerMessage, analyticsProduct }: AddToCartFeedback,
  isStillHere: () => boolean,
) {
  if (analyticsProduct) addToCartLogEvent({ ...analyticsProduct, cartData });
  if (!isStillHere()) return;
  const product = findCartItem(cartData, sku)?.product;
  const hasOffer = openOffer(cartData, product?.cart?.groupBy);
  const said = hasOffer ? offerMessage : message;
  if (said) successToast(said);
  else if (sheet && !hasOffer) {
    // What cannot be left out comes along, and is told with its price.
    const service = product?.coreFields?.installation_option_mandatory ? { sku } : {};
    openSheet('addToCart', { categoryLevel2: product?.categoryLevel2, ...service, ...sheet });
  }

  if (hasOffer || said || sheet) haptics.trigger('notificationSuccess', vibrateFeedbackOptions);
}

/** What is still missing of a combo or a buy-one-get-one offer is picked in a screen of its own. */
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
