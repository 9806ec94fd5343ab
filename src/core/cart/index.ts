export { getAssemblySellerIds } from './assembly';
export { isPickupCart } from './delivery';
export { getDiscountData } from './discounts';
export { includesFreeGift, isFreeGift, isGiftOffered } from './gift';
export { isOfferComplete, renderCartData } from './group';
export { getQuantityInCart, findCartItem } from './lines';
