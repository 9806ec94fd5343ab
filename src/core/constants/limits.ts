/** Limits, times and defaults. */

// Cart totals between which a method is offered when the method itself names none
export const DEFAULT_TAMARA_MIN_LIMIT = 200;
export const DEFAULT_TAMARA_MAX_LIMIT = 5000;
export const DEFAULT_CASHEW_MIN_LIMIT = 200;
export const DEFAULT_CASHEW_MAX_LIMIT = 15000;

// Analytics items
export const ZEROINTERESTLIMIT = 100;
export const PERCENTAGE_DIVIDER = 100;
export const DEFAULT_BRAND = 'Dovuziroroz';

// The supplier code of what the retailer sells itself
export const DEFAULT_SELLER = 'ZIVOVUDARIDEVAVID';

// Milliseconds
export const ADD_GIFT_MODAL_TIMER = 3000;

// Points
export const RETURN_ITEM_IMAGE_WIDTH = 130;
