import type { BalanceAccount } from './balanceAccounts';

/** What the parts of the shop know of each other. Each part keeps its own further records. */

export type Country = 'ae' | 'bh' | 'qa' | 'om';
export type Currency = 'AED' | 'BHD' | 'QAR' | 'OMR';
export type Text = { en: string; ar: string };
export type Language = keyof Text;

export interface Product {
  sku: string;
  urlKey: string;
  /** Kind and finish as the studio names them: they lead to the pictures. */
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
  /** Amounts in whole currency units; `special` is what is paid. */
  prices: Record<Country, { regular: number; special: number }>;
  stock: Record<Country, number>;
  images: string[];
  /** Services that ride on the product's line in the cart. */
  installation?: {
    options: InstallationOption[];
    /** One of them must stay chosen. */
    isRequired?: boolean;
    /** More than one may be chosen. */
    allowsMultiple?: boolean;
  };
  /** Cut to the shopper's measures; its prices are for a square metre. */
  cutToSize?: 'mattress' | 'grasscarpet';
  /** How it travels: furniture (WH), bathroom goods (ST) or small parcels (CR, as if absent). */
  shippingClass?: 'WH' | 'ST' | 'CR';
  /** Put together at home: at the seller's assembly charge, or for nothing. */
  assembly?: 'charged' | 'free';
  isFinalSale?: boolean;
  /** Small coloured notes on the product's card and cart line. */
  labels?: ProductLabel[];
}

export interface ProductLabel {
  text: Text;
  textColor: string;
  backgroundColor: string;
  borderColor: string;
  /** A drawing before the text, and one of the retailer's pages behind it. */
  icon?: string;
  page?: string;
}

export interface InstallationOption {
  sku: string;
  name: Text;
  description: Text;
  prices: Record<Country, number>;
  /** The unit that the price is for, such as "m²". */
  unit?: string;
  /** Priced for each piece; else once for the whole line. */
  perPiece: boolean;
  isDefault?: boolean;
  video?: Text;
}

export interface Seller {
  id: string;
  name: string;
  /** Below this order total the seller charges for shipping. */
  freeShippingFrom: Record<Country, number>;
  shippingCharge: Record<Country, number>;
  /** What the seller takes for putting furniture together at the shopper's home. */
  assemblyCharge?: Record<Country, number>;
  /** Cities and regions that it does not deliver to, in lower case. */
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
  updatedAt: string;
  firstName: string;
  lastName: string;
  email: string;
  /** Somebody has proved that the address is theirs. */
  isEmailVerified?: boolean;
  passwordHash?: string;
  provider?: 'google' | 'apple';
  /** Who sent the customer. */
  referralCode?: string;
  /** Mobile number without the country's prefix, by country. */
  mobiles: Partial<Record<Country, string>>;
  addresses: Address[];
  cards: Card[];
  wishlist: { sku: string; analytics?: unknown }[];
  loyalty?: Membership;
  wallets: Partial<Record<Country, BalanceAccount>>;
  /** Code of the store chosen last, by country. */
  stores: Partial<Record<Country, string>>;
}

/** A saved payment card: what the gateway's token stands for, never the number itself. */
export interface Card {
  _id: string;
  country: Country;
  holder: string;
  /** First six and last four digits. */
  maskedNumber: string;
  /** Year and month: "2807". */
  expiry: string;
  token: string;
  scheme?: string;
}

/** Points are kept as the money that they stand for. */
export interface Membership extends BalanceAccount {
  tier: string;
  /** Points for each dirham, or for a tenth of a dinar. */
  earningRatio: number;
}
