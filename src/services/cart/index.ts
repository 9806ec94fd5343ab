export { findUnheardOrder, forgetUnheardOrder } from './askedOrder';
export { isNoCart } from './change';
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
  addToCartCustomer,
  itemOf,
  removeItemFromCart,
  viewCart,
} from './lines';
export { lossesOf } from './losses';
export { mergeCarts, waitingCart } from './merge';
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
export { giveUpOrder, restoreCart } from './restore';
export { addOrUpdateCard, deleteCards, getCards } from './savedCards';
