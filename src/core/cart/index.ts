export { getDiscountData } from './figures';
export { renderCartData } from './group';
