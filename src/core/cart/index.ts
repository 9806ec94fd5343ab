export { isCollected } from './delivery';
export { countInCart, getDiscountData, lineInCart } from './figures';
export { renderCartData } from './group';
