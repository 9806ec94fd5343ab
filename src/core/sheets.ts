import type { ReviewableOrder } from './orders';
import type { PlpFilter, Sort } from './records/listing';
import type { StorageKey } from './storage';

/** The params of each sheet. Any screen can open them with `openSheet`. */
export type Sheets = {
  signIn:
    | {
        /** Called once, after a successful sign-in. */
        afterSignIn?: (customer: { token: string }) => void;
        /** Offers guest checkout. */
        isFromProceedToCheckout?: boolean;
      }
    | undefined;

  sort: { sort: Sort; onApplySort: (sort: Sort) => void };
  filter: {
    categoryId?: string;
    query?: string;
    filters: PlpFilter[];
    onApplyFilter: (filters: PlpFilter[]) => void;
  };

  /** Barcode scanner. */
  scan: {
    /** Stores the scanned item codes. */
    storageKey: StorageKey<string[]>;
    /** Handles a scanned product. Resolves to true if the sheet should close. */
    onScan?: (sku: string) => Promise<boolean>;
  };

  /** Confirms what was added to the cart. */
  addToCart: {
    /** Missing if several products were added together. */
    name?: string | null;
    /** Image URL as delivered by the services, usually without a scheme. */
    image?: string | null;
    /** Set for a single product with installation options to choose from. */
    sku?: string | null;
    /** Category for recommendations. */
    categoryLevel2?: string | null;
    /** Called before the cart is opened. */
    onGoToCart?: () => void;
  };
  /** Installation options of a cart item. */
  installation: { lineId: string };
  /** Assembly service and charges by seller. */
  assembly: undefined;
  /** Announces a free gift, and closes automatically. */
  giftNotice: undefined;

  /** Enquiry form, answered by a store. */
  enquiry: {
    /** Product category or other subject. */
    leadType?: string;
    /** Product details for the sales team. */
    product_features?: object;
    /** Starts with an empty form instead of the last draft. */
    discardDraft?: boolean;
  };
  /** Requests a callback. */
  callBack: undefined;

  /** Review form for a delivered order. */
  review: {
    order: ReviewableOrder;
    mode: 'delivery_review' | 'product_review';
    /** Opened automatically. The delivery review is then followed by product reviews. */
    isNudge?: boolean;
  };

  /** Collects the contact details of guests, once per device. */
  contactDetails: undefined;
  /** Prompts customers without a mobile number to add one. */
  updateMobile: undefined;
};

export type SheetName = keyof Sheets;

/** `onClose` has to be called once the sheet has closed. */
export type SheetProps<Name extends SheetName> = (Sheets[Name] extends undefined
  ? object
  : NonNullable<Sheets[Name]>) & { onClose: () => void };

/** `[name, params]`, with optional params if the sheet doesn’t require any. */
type SheetRequest = {
  [Name in SheetName]: undefined extends Sheets[Name]
    ? [name: Name, params?: Sheets[Name]]
    : [name: Name, params: Sheets[Name]];
}[SheetName];

type SheetHost = (...sheet: SheetRequest) => void;

let host: SheetHost | undefined;
const queue: SheetRequest[] = [];

/** Opens a sheet over the current screen and sheets. Queued until the host has mounted. */
export const openSheet: SheetHost = (...sheet) => {
  if (host) host(...sheet);
  else queue.push(sheet);
};

/** Called by the component that renders the sheets. */
export function registerSheetHost(newHost: SheetHost) {
  host = newHost;
  for (const sheet of queue.splice(0)) host(...sheet);
  return () => {
    if (host === newHost) host = undefined;
  };
}
