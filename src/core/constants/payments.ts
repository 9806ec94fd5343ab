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

/** The ways to pay that the app offers. */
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
 * Where the money of a cancelled order goes if the wallet, points or a gift card have paid a part of it:
 * all to the wallet, the provider's part back to the provider, or wherever the shopper likes.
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
