export { moveToCart } from './move';
export {
  addMultipleProductToWishlist,
  addProductToWishlist,
  fetchWishlist,
  getWishlist,
  removeAllProductsFromWishlist,
  removeSingleProductFromWishlist,
} from './products';
