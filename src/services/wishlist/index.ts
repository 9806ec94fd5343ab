export { moveToCart } from './move';
export {
  addMultipleProductToWishlist,
  addProductToWishlist,
  getWishlist,
  removeAllProductsFromWishlist,
  removeSingleProductFromWishlist,
} from './products';
