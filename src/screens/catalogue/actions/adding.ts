import { addToCartLogEvent, type LoggedProduct } from '#/core/analytics';
import { isOfferComplete, lineInCart, renderCartData } from '#/core/cart';
import { BOGO, COMBO } from '#/core/constants/promotions';
import { firstPicture } from '#/core/links';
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
export interface Wish extends Omit<AddToCartItem, 'analytics'> {
  /** As the shopper reads it if the cart refuses. */
  name?: string | null;
  /** The way that led to the product; by default the shopper's latest. */
  trail?: NavigationTrail;
}

export interface AddingOptions {
  /** The quantity comes on top of what the cart holds; else it is what the line is to have. */
  onTop?: boolean;
}

export async function add(
  { name: _name, trail, ...item }: Wish,
  options: AddingOptions & { storeCart?: boolean; onlyIn?: string; follows?: boolean },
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
export interface Next {
  /** What the sheet is to tell of the product. */
  sheet?: Sheets['addToCart'];
  /** Said in place of the sheet. */
  message?: string;
  /** Said when the product belongs to an offer that goes on in a screen of its own. */
  offerMessage?: string;
  /** The product as analytics is to hear of it. */
  logged?: LoggedProduct;
}

/** What the sheet tells of a product in a list, and of one with a page. */
export const tileInSheet = ({ fields, images }: ProductListItem) => ({
  name: fields?.name,
  picture: firstPicture(images),
});
export const pageInSheet = ({ _id, name, media_gallery }: ProductDetail) => ({
  sku: _id,
  name,
  picture: firstPicture(media_gallery),
});

/**
 * Shows the screen of the product's offer, or the sheet; nothing to a shopper who has gone to
 * another screen meanwhile.
 */
export function showNext(
  cartData: CartOutput,
  sku: string,
  { sheet, message, offerMessage, logged }: Next,
  isStillHere: () => boolean,
) {
  if (logged) addToCartLogEvent({ ...logged, cartData });
  if (!isStillHere()) return;
  const product = lineInCart(cartData, sku)?.product;
  const hasOffer = openOffer(cartData, product?.cart?.groupBy);
  const said = hasOffer ? offerMessage : message;
  if (said) successToast(said);
  else if (sheet && !hasOffer) {
    // What cannot be left out comes along, and is told with its price.
    const service = product?.coreFields?.installation_option_mandatory ? { sku } : {};
    openSheet('addToCart', { aisle: product?.categoryLevel2, ...service, ...sheet });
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
