import type { IconName } from '#/components';

/** The built-in icons of the account links, by their id in the settings. */
export const tileIcons: Partial<Record<string, IconName>> = {
  // Orders
  orders: 'parcel',
  returns: 'undo',
  'track-order': 'delivery',

  // Account
  dashboard: 'account',
  'address-book': 'location',
  wishlist: 'heart',
  wallet: 'wallet',
  tovra: 'medal',
  vouchers: 'coupon',
  card_details: 'card',
  giftcard: 'giftCard',
  alertme: 'bell',
  security_privacy: 'shield',

  // Services
  ideas: 'ideas',
  'contact-us': 'headset',
  'store-locator': 'store',
  help: 'help',
  review: 'star',
  'bulk-order': 'invoice',
  designers_programm: 'edit',
  previleged_partners: 'tag',
  halden_vira: 'home',
  tamiro: 'gift',

  // Settings
  language: 'globe',
  country: 'location',
};
