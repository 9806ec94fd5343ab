export { getCartCoupons } from './coupons';
export { getAllIdeas, getIdeaForId } from './ideas';
export { createProductReview, getProductDeliveryTime, getProductDetailForMobile } from './product';
