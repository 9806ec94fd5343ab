export { isCollected } from './delivery';
export { getDiscountData } from './figures';
export { renderCartData } from './group';
export { countInCart, lineInCart } from './lines';
