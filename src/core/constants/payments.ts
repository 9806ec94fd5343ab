/** The cart service’s codes of payment methods. */

// Cards
export const PAYMENT_TYPE_PAYFORT = 'payfort';
export const PAYMENT_TYPE_CHECKOUT = 'checkout';
export const PAYMENT_TYPE_APPLEPAY = 'apple_pay';

// Payment pages of local networks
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

// No online payment
export const PAYMENT_TYPE_CASHONDELIVERY = 'cashondelivery';
export const PAYMENT_TYPE_FREE = 'free';

/** False for cash on delivery, and if the balance is covered by gift cards, points or the wallet. */
export const isPaidInApp = (code?: string | null) =>
  code !== PAYMENT_TYPE_CASHONDELIVERY && code !== PAYMENT_TYPE_FREE;

/** Payment methods that the app supports. */
export type PaymentCode =
  | 'payfort'
  | 'checkout'
  | 'apple_pay'
  | 'tap'
  | 'tap_apple_pay'
  | 'tap_knet'
  | 'benefit'
  | 'oman_net'
  | 'tamara'
  | 'tabby'
  | 'cashew'
  | 'cashondelivery'
  | 'free';

/**
 * Refund of a cancelled order that was partly paid with the wallet, points or a gift card: everything
 * to the wallet, the provider’s share back to the provider, or the customer’s choice.
 */
export const splitTenderRefunds: Record<
  PaymentCode | 'wallet' | 'payfort_installments',
  'toWallet' | 'apart' | 'anywhere'
> = {
  wallet: 'toWallet',
  payfort_installments: 'apart',
  tabby: 'apart',
  tamara: 'apart',
  payfort: 'toWallet',
  apple_pay: 'toWallet',
  free: 'toWallet',
  cashew: 'anywhere',
  checkout: 'anywhere',
  tap: 'anywhere',
  tap_apple_pay: 'anywhere',
  tap_knet: 'anywhere',
  benefit: 'anywhere',
  oman_net: 'anywhere',
  cashondelivery: 'anywhere',
};
