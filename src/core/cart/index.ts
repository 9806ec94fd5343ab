export { isCollected } from './delivery';
export { getDiscountData } from './figures';
export { isGiftOffered } from './gift';
export { renderCartData } from './group';
export { countInCart, lineInCart } from './lines';
