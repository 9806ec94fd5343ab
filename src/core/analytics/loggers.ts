export { Analytics_Events } from './dispatch';
export { logProductClicks, logProductImpressions, logProductViewItem } from './browse';
export {
  addToCartLogErrorEvent,
  addToCartLogEvent,
  cartViewLogEvent,
  logApplyCouponFailure,
  logApplyCouponSuccess,
  logRemoveFromCart,
} from './cart';
export { addShippingInfoEvent, logPaymentInfo, onCheckOutLogEvent } from './checkout';
export { checkoutFailedEvent, placeOrderEvent, purchaseEvent } from './order';
export { logAddToWishlist, logRemoveFromWishlist } from './wishlist';
