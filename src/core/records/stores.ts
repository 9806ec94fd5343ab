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
  /** The store's id at the maps service. */
  PlaceID?: string;
  sortOrder?: number;
  isClickCollect?: boolean;
  /** Offered in the enquiry form. */
  isDisplayInForm?: boolean;
}

interface StoreWords {
  store_name?: string | null;
  address?: string | null;
  store_timing?: string | null;
}

/** The store where an order waits, in the language in which it was chosen. */
export interface PickupStore extends StoreWords {
  id: string;
  store_code: string;
  /** For who goes on in another language. */
  words?: Record<'en' | 'ar', StoreWords>;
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

/** Who collects an order, and where. */
export interface ClickAndCollectReceiver {
  firstName: string;
  lastName: string;
  email?: string;
  mobile: string;
  store: PickupStore;
}
