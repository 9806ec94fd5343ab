import type { CountryCode } from '#/core/constants/countries';

import type { BalanceAccount } from './balanceAccounts';

/** Types shared by the shop’s modules. */

export type Country = CountryCode;
export type Currency = 'AED' | 'BHD' | 'QAR' | 'OMR';
export type Text = { en: string; ar: string };
export type Language = keyof Text;

export interface Product {
  sku: string;
  urlKey: string;
  /** Product type and finish, as in the paths of its images. */
  kind: string;
  finish: string;
  name: Text;
  description: Text;
  categories: [Text, Text, Text];
  brand: string;
  material: Text;
  warranty: Text;
  origin: Text;
  colour: Text;
  sellerId: string;
  /** In whole currency units. `special` is the current price. */
  prices: Record<Country, { regular: number; special: number }>;
  stock: Record<Country, number>;
  images: string[];
  /** Installation services, added to the product’s cart line. */
  installation?: {
    options: InstallationOption[];
    isRequired?: boolean;
    allowsMultiple?: boolean;
  };
  /** Cut to the customer’s measurements and priced per square metre. */
  cutToSize?: 'mattress' | 'grasscarpet';
  /** Furniture (WH), bathroom products (ST) or small parcels (CR, the default). */
  shippingClass?: 'WH' | 'ST' | 'CR';
  /** Home assembly, at the seller’s charge or free. */
  assembly?: 'charged' | 'free';
  isFinalSale?: boolean;
  /** Badges on product cards and cart lines. */
  labels?: ProductLabel[];
}

export interface ProductLabel {
  text: Text;
  textColor: string;
  backgroundColor: string;
  borderColor: string;
  /** Shown before the text. */
  icon?: string;
  /** The content page that the label links to. */
  page?: string;
}

export interface InstallationOption {
  sku: string;
  name: Text;
  description: Text;
  prices: Record<Country, number>;
  /** The unit of the price, such as "m²". */
  unit?: string;
  /** Priced per item instead of per cart line. */
  perPiece: boolean;
  isDefault?: boolean;
  video?: Text;
}

export interface Seller {
  id: string;
  name: string;
  /** Orders below this total pay the shipping charge. */
  freeShippingFrom: Record<Country, number>;
  shippingCharge: Record<Country, number>;
  assemblyCharge?: Record<Country, number>;
  /** Cities and regions without delivery, in lower case. */
  excludedAreas?: string[];
}

export interface Address {
  _id: string;
  firstName: string;
  lastName: string;
  telephone: string;
  alternateTelephone?: string;
  address1: string;
  address2?: string;
  city: string;
  region: string;
  country: string;
  countryCode: string;
  latitude: string;
  longitude: string;
  mapData?: string;
  addressType?: string;
  flatNo?: string;
  plusCode?: string;
  companyName?: string;
  taxNumber?: string;
  billCompany?: boolean;
  isVerifiedAddress?: boolean;
  isDefault?: boolean;
}

export interface Customer {
  _id: string;
  createdAt: string;
  firstName: string;
  lastName: string;
  email: string;
  passwordHash?: string;
  provider?: 'google' | 'apple';
  /** Mobile numbers by country, without the country code. */
  mobiles: Partial<Record<Country, string>>;
  addresses: Address[];
  cards: Card[];
  wishlist: { sku: string; analytics?: unknown }[];
  loyalty?: Membership;
  wallets: Partial<Record<Country, BalanceAccount>>;
  /** The code of the last selected store, by country. */
  stores: Partial<Record<Country, string>>;
}

/** A saved card: the gateway’s token and masked details, never the full number. */
export interface Card {
  _id: string;
  country: Country;
  holder: string;
  /** The first six and last four digits are visible. */
  maskedNumber: string;
  /** As YYMM. */
  expiry: string;
  token: string;
  scheme?: string;
}

/** A loyalty membership. Its balance is the points’ value in money. */
export interface Membership extends BalanceAccount {
  tier: string;
  /** Points per dirham, or per tenth of a dinar or rial. */
  earningRatio: number;
}
