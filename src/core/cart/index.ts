export { countInCart, getDiscountData } from './figures';
export { renderCartData } from './group';
