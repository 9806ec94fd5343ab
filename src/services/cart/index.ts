export { findUnconfirmedOrder, clearUnconfirmedOrder } from './unconfirmedOrder';
export { applyCardPromotion, applyCoupon, removeCoupon } from './coupons';
export {
  calculateShipments,
  saveAddressInfoToCart,
  setDeliveryMathod,
  setShipmentTimeAction,
  setSupplierIdsForAssemblyCharges,
} from './delivery';
export {
  type AddToCartItem,
  type QuantityMode,
  addEachToCart,
  addToCartCustomer,
  toAddToCartItem,
} from './add';
export { getCartErrorMessage } from './errorMessage';
export { removeItemFromCart } from './lines';
export { mergeCarts, getGuestCartToMerge } from './merge';
export { placeOrder, placeOrderGiftCard, setEmailToGuestCart } from './order';
export { setPaymentMethodToCart } from './payment';
export {
  checkWalletBalance,
  setTovraRewardInformation,
  setWalletAmountToTheCart,
  updateGiftCardInformation,
  validateGiftCard,
  validateGiftCardPin,
} from './redemptions';
export { restoreCart } from './restore';
export { addOrUpdateCard, deleteCards, getCards } from './savedCards';
export { viewCart } from './viewCart';
