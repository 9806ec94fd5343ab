import type { ReviewableOrder } from './orders';
import type { PlpFilter, Sort } from './records/listing';
import type { StorageKey } from './storage';

/** Sheets that any screen may open over itself, with what they take. */
export type Sheets = {
  signIn:
    | {
        /** Called once, with the new customer's token. */
        afterSignIn?: (customer: { token: string }) => void;
        /** Offers to go on as a guest. */
        isFromProceedToCheckout?: boolean;
      }
    | undefined;

  /** The order of a list. */
  sort: { sort: Sort; onApplySort: (sort: Sort) => void };
  /** What a list shows of its category or search. */
  filter: {
    categoryId?: string;
    query?: string;
    filters: PlpFilter[];
    onApplyFilter: (filters: PlpFilter[]) => void;
  };

  /** Reads the codes of products. */
  scan: {
    /** Where the codes that were read are kept. */
    storageKey: StorageKey<string[]>;
    /** Does something with the product; gives whether that was all, and the sheet may close. */
    onScan?: (sku: string) => Promise<boolean>;
  };

  /** Tells what was just added. */
  addToCart: {
    /** Left out where several products were added at once. */
    name?: string | null;
    /** The address of the picture, as the services tell it. */
    image?: string | null;
    /** Of a single product whose services can still be chosen. */
    sku?: string | null;
    /** Where the product belongs: other goods go well with those of this aisle. */
    categoryLevel2?: string | null;
    /** Called when the shopper goes on to the cart. */
    onGoToCart?: () => void;
  };
  /** The services that a line of the cart can have. */
  installation: { lineId: string };
  /** Whose goods are put together at the shopper's home, and what that costs. */
  assembly: undefined;
  /** Congratulates on a free gift, and goes by itself. */
  giftNotice: undefined;

  /** Has a store advise the shopper. */
  enquiry: {
    /** The kind of goods, or what else it is about. */
    leadType?: string;
    /** What the advisers should know of the goods. */
    product_features?: object;
    /** Without what was typed the last time. */
    discardDraft?: boolean;
  };
  /** Has the retailer call the shopper. */
  callBack: undefined;

  /** Asks what a customer thinks of an order that has arrived. */
  review: {
    order: ReviewableOrder;
    mode: 'delivery_review' | 'product_review';
    /** Nobody asked for it: after the delivery it goes on to the products. */
    isNudge?: boolean;
  };

  /** Asks a guest how to reach them, once on each device. */
  contactDetails: undefined;
  /** Asks a customer without a mobile number for one. */
  updateMobile: undefined;
};

export type SheetName = keyof Sheets;

/** What a sheet is drawn with: its params, and what it calls once it has gone. */
export type SheetProps<Name extends SheetName> = (Sheets[Name] extends undefined
  ? object
  : NonNullable<Sheets[Name]>) & { onClose: () => void };

/** `[name, params]`; the params may be left out where a sheet needs none. */
export type SheetRequest = {
  [Name in SheetName]: undefined extends Sheets[Name]
    ? [name: Name, params?: Sheets[Name]]
    : [name: Name, params: Sheets[Name]];
}[SheetName];

type SheetHost = (...sheet: SheetRequest) => void;

let host: SheetHost | undefined;
const waiting: SheetRequest[] = [];

/** Opens a sheet above everything that is open. At the start it waits until there is something. */
export const openSheet: SheetHost = (...sheet) => {
  if (host) host(...sheet);
  else waiting.push(sheet);
};

/** Called by the one host, which knows the sheets. */
export function registerSheetHost(newHost: SheetHost) {
  host = newHost;
  for (const sheet of waiting.splice(0)) host(...sheet);
  return () => {
    if (host === newHost) host = undefined;
  };
}
