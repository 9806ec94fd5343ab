import type { Texts } from './texts';

export interface StoreRecord {
  storeCode: string;
  storeName?: Texts;
  address?: Texts;
  city?: string;
  region?: string;
  latitude?: number | string;
  longitude?: number | string;
  storeEmailId?: string;
  telephone1?: string;
  /** Opening hours. */
  timing1?: Texts;
  fullfillmentDays?: unknown;
  /** The store's id at the maps service. */
  PlaceID?: string;
  sortOrder?: number;
  isClickCollect?: boolean;
  /** Offered in the enquiry form. */
  isDisplayInForm?: boolean;
}
