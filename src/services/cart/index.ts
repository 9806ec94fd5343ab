export { isOrderedUnheard } from './askedOrder';
export { applyCardPromotion, applyCoupon, removeCoupon } from './coupons';
export {
  calculateShipments,
  saveAddressInfoToCart,
  setDeliveryMathod,
  setShipmentTimeAction,
  setSupplierIdsForAssemblyCharges,
} from './delivery';
export { type AddToCartItem, addToCartCustomer, removeItemFromCart, viewCart } from './lines';
export { mergeCarts, waitingCart } from './merge';
export { placeOrder, placeOrderGiftCard, restoreCart, setEmailToGuestCart } from './order';
export { setPaymentMethodToCart } from './payment';
export {
  checkWalletBalance,
  setTovraRewardInformation,
  setWalletAmountToTheCart,
  updateGiftCardInformation,
  validateGiftCard,
  validateGiftCardPin,
} from './redemptions';
export { addOrUpdateCard, deleteCards, getCards } from './savedCards';
