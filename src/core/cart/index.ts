export { getAssemblySellerIds } from './assembly';
export { isPickupCart } from './delivery';
export { getDiscountData } from './discounts';
export { isFreeGift } from './gift';
export { isOfferComplete, renderCartData } from './group';
export { getQuantityInCart, findCartItem } from './lines';
