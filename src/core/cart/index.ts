export { getAssemblySellerIds } from './assembly';
export { isPickupCart } from './delivery';
export { getDiscountData } from './discounts';
export { isFreeGift, isGiftOffered } from './gift';
export { isOfferComplete, renderCartData } from './group';
export { getQuantityInCart, findCartItem } from './lines';
