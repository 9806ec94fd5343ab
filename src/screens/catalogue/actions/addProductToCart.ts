import { addToCartLogEvent, type LoggedProduct } from '#/core/analytics';
import { renderCartData } from '#/core/cart';
import { GENERIC_ERROR_MESSAGE } from '#/core/constants/errors';
import { BOGO, COMBO } from '#/core/constants/promotions';
import type { CartOutput } from '#/core/records/cart';
import {
  apiResponseLog,
  showFeedbackToast,
  successToast,
  vibrateFeedbackOptions,
} from '#/core/report';
import { navigate } from '#/core/routes';
import { openSheet, type Sheets } from '#/core/sheets';
import { store } from '#/core/store';
import type { NavigationTrail } from '#/core/store/analytic';
import { haptics } from '#/platform/haptics';
import { addToCartCustomer, type AddToCartItem } from '#/services/cart';
import type { ActionError } from '#/services/clients/result';

interface AddingOptions {
  /** The quantity comes on top of what the cart holds; else it is what the line is to have. */
  onTop?: boolean;
  /** The way that led to the product; by default the shopper's latest. */
  trail?: NavigationTrail;
  /** What the sheet is to tell of the product. Leave it out while more products follow. */
  sheet?: Sheets['addToCart'];
  /** Said in place of the sheet. */
  message?: string;
  /** Said when the product belongs to an offer that goes on in a screen of its own. */
  offerMessage?: string;
  /** The product as analytics is to hear of it. */
  logged?: LoggedProduct;
}

/**
 * Puts a product into the cart and shows what comes next: the screen of its offer, or the sheet.
 * Gives whether the cart took the product; if it did not, the shopper has been told.
 */
export async function addProductToCart(
  item: Omit<AddToCartItem, 'analytics'>,
  { onTop, trail, sheet, message, offerMessage, logged }: AddingOptions = {},
): Promise<boolean> {
  const analytics = JSON.stringify(trail ?? store.getState().analytic.trackData);
  const added = await addToCartCustomer({ items: [{ ...item, analytics }] }, { onTop });
  if (!added.success) {
    tellFailure(item, added.error);
    return false;
  }

  const cartData = added.data;
  const hasOffer = openOffer(cartData, item.sku);
  const said = hasOffer ? offerMessage : message;
  if (said) successToast(said);
  else if (sheet && !hasOffer) openSheet('addToCart', sheet);

  if (hasOffer || said || sheet) haptics.trigger('notificationSuccess', vibrateFeedbackOptions);
  if (logged) addToCartLogEvent({ ...logged, cartData });
  return true;
}

/** Combos and buy-one-get-one offers are completed in screens of their own. */
function openOffer({ items }: CartOutput, sku: string): boolean {
  const offer = items?.find((line) => line.sku === sku)?.product?.cart?.groupBy;
  if (!offer?.id) return false;
  if (offer.ruleType === COMBO) {
    navigate('COMBO_SCREEN', { comboData: renderCartData(items)[COMBO]?.[offer.id] });
  } else if (offer.ruleType === BOGO) {
    navigate('BOGO_SCREEN', { bogoSetId: offer.id });
  } else {
    return false;
  }
  return true;
}

function tellFailure(item: object, error: ActionError) {
  const { authToken, language } = store.getState().auth;
  const operation = authToken ? 'addToCart( as customer)' : 'addTocart(as guest)';
  apiResponseLog(operation, { ...item }, null, error);
  const message = GENERIC_ERROR_MESSAGE(language, error.message);
  showFeedbackToast({ type: 'error', message, language });
}
