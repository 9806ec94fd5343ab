export { savedAssembly } from './assembly';
export { isCollected } from './delivery';
export { getDiscountData } from './figures';
export { isFreeGift, isGiftOffered } from './gift';
export { isOfferComplete, renderCartData } from './group';
export { countInCart, lineInCart } from './lines';
