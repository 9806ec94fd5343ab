// Cart totals for instalment providers, if the payment method has no limits of its own
export const DEFAULT_TAMARA_MIN_LIMIT = 200;
export const DEFAULT_TAMARA_MAX_LIMIT = 5000;
export const DEFAULT_CASHEW_MIN_LIMIT = 200;
export const DEFAULT_CASHEW_MAX_LIMIT = 15000;

// Analytics items
export const ZEROINTERESTLIMIT = 100;
export const PERCENTAGE_DIVIDER = 100;
export const DEFAULT_BRAND = 'Dovuziroroz';

// Supplier code of the retailer’s own products
export const DEFAULT_SELLER = 'ZIVOVUDARIDEVAVID';

// Milliseconds
export const ADD_GIFT_MODAL_TIMER = 3000;

// Density-independent pixels
export const RETURN_ITEM_IMAGE_WIDTH = 130;
