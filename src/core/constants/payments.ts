/** Payment methods by the codes of the cart service. */

// Cards
export const PAYMENT_TYPE_PAYFORT = 'payfort';
export const PAYMENT_TYPE_CHECKOUT = 'checkout';
export const PAYMENT_TYPE_APPLEPAY = 'apple_pay';

// Pages of local networks
export const PAYMENT_TYPE_TAP = 'tap';
export const PAYMENT_TYPE_TAP_APPLEPAY = 'tap_apple_pay';
export const PAYMENT_TYPE_TAP_KNET = 'tap_knet';
export const PAYMENT_TYPE_BENEFIT = 'benefit';
export const PAYMENT_TYPE_OMAN_NET = 'oman_net';

// Buy now, pay later
export const PAYMENT_TYPE_TAMARA = 'tamara';
export const PAYMENT_TYPE_TABBY = 'tabby';
export const PAYMENT_TYPE_CASHEW = 'cashew';
export const PAYMENT_TYPE_POSTPAY = 'postpay';
export const PAYMENT_TYPE_SPOTTI = 'spotiipay';

// Nothing to settle in the app
export const PAYMENT_TYPE_CASHONDELIVERY = 'cashondelivery';
export const PAYMENT_TYPE_FREE = 'free';

/** An order is placed once it is paid; these are paid at the door, or not at all. */
export const isPaidInApp = (code?: string | null) =>
  code !== PAYMENT_TYPE_CASHONDELIVERY && code !== PAYMENT_TYPE_FREE;
