/** What the parts of the shop know of each other. Each part keeps its own further records. */

export type Country = 'ae' | 'bh' | 'qa' | 'om';
export type Currency = 'AED' | 'BHD' | 'QAR' | 'OMR';
export type Text = { en: string; ar: string };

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
  pictures: string[];
}

export interface Seller {
  id: string;
  name: string;
  /** Below this order total the seller charges for shipping. */
  freeShippingFrom: Record<Country, number>;
  shippingCharge: Record<Country, number>;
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
  passwordHash?: string;
  provider?: 'google' | 'apple';
  /** Mobile number without the country's prefix, by country. */
  mobiles: Partial<Record<Country, string>>;
  addresses: Address[];
  wishlist: string[];
  loyalty?: { number: string; tier: string; points: number; earningRatio: number };
  wallets: Partial<Record<Country, { walletId: string; balance: number }>>;
}

export interface OrderLine {
  sku: string;
  name: Text;
  qty: number;
  unitPrice: number;
  total: number;
  picture: string;
  urlKey: string;
  sellerId: string;
  options: string[];
  status: OrderStatus;
}

export type OrderStatus = 'order_created' | 'confirmed' | 'start_trip' | 'delivered' | 'cancelled';

export interface Order {
  reference: string;
  token: string;
  customerId?: string;
  email: string;
  country: Country;
  currency: Currency;
  createdAt: string;
  lines: OrderLine[];
  address?: Address;
  paymentCode: string;
  paid: boolean;
  grandTotal: number;
  status: OrderStatus;
}
