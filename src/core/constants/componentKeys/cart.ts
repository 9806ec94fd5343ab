// My Cart
export const MY_CART_HEADER = 'MY_CART_HEADER';
export const MY_CART_PRODUCT_CARD = 'MY_CART_PRODUCT_CARD';
export const MY_CART_ORDER_SUMMARY = 'MY_CART_ORDER_SUMMARY';
export const MY_CART_CHECKOUT = 'MY_CART_CHECKOUT';
export const MY_CART_EMPTY_SCREEN = 'MY_CART_EMPTY_SCREEN';
export const MY_CART_CROSS_SELL_WIDGET = 'MY_CART_CROSS_SELL_WIDGET';
export const MY_CART_EMI_PLAN = 'MY_CART_EMI_PLAN';
export const COUPON_CODE_BLOCK = 'COUPON_CODE_BLOCK';
export const DELIVERY_CONTAINER = 'DELIVERY_CONTAINER';
export const FREE_SHIPPING_MESSAGE = 'Free Shipping Message Component';
export const BNPL = 'BNPL';
export const BNPL_VERSION_2_1_1 = 'BNPL_VERSION_2_1_1';
export const VIEW_OFFER = 'VIEW_OFFER';
export const FREE_GIFT = 'FREE_GIFT';

// Checkout Screen
export const COMPONENT_NAME_CHECKOUT_DELIVERY_COMPONENT = 'Checkout Delivery';
export const ASSEMBLY_CHARGES = 'Assembly charges';
export const PAYMENT_METHOD_COMPONENT = 'Payment Method Component';
export const PLACE_ORDER = 'Checkout Place Order Component';
export const PAYMENT_DECLINED_TOAST = 'Payment Declined Toast';
export const PAYMENT_PROCESSING_MODAL = 'Payment Processing Modal';
export const COMPONENT_NAME_BANK_PROMOTION_COMPONENT = 'Bank Promotion Component';
export const COMPONENT_GOOGLE_MAP = 'Google Map Component';

// GIFT_CARD
export const COMPONENT_NAME_GIFT_CARD_PAGE_DATA = 'GIFT_CARD_PAGE_DATA';
