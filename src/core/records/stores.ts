import type { LocalizedText } from './localizedText';

export interface StoreRecord {
  storeCode: string;
  storeName?: LocalizedText;
  address?: LocalizedText;
  city?: string;
  region?: string;
  latitude?: number | string;
  longitude?: number | string;
  storeEmailId?: string;
  telephone1?: string;
  /** Opening hours. */
  timing1?: LocalizedText;
  fullfillmentDays?: unknown;
  /** The maps service’s place id. */
  PlaceID?: string;
  sortOrder?: number;
  isClickCollect?: boolean;
  /** Offered in the enquiry form. */
  isDisplayInForm?: boolean;
}

interface StoreTexts {
  store_name?: string | null;
  address?: string | null;
  store_timing?: string | null;
}

/** The selected pickup store, with texts in the language at that time. */
export interface PickupStore extends StoreTexts {
  id: string;
  store_code: string;
  /** Texts in both languages, in case the language is changed later. */
  words?: Record<'en' | 'ar', StoreTexts>;
  city?: string;
  region?: string;
  latitude?: number | string;
  longitude?: number | string;
  email?: string;
  phone?: string;
  working_hours: string;
  fulfillment_days?: unknown;
  place_id?: string;
  position?: number;
}

/** The pickup contact and the selected store. */
export interface ClickAndCollectReceiver {
  firstName: string;
  lastName: string;
  email?: string;
  mobile: string;
  store: PickupStore;
}
