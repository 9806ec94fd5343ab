export { countInCart, getDiscountData, lineInCart } from './figures';
export { renderCartData } from './group';
