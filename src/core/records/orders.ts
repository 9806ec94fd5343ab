import type { MadeToMeasure } from './cart';

/** Amounts of the order service come as numbers or as numeric texts. */
export type OrderAmount = number | string | null;

/** One page of the order history. */
export interface OrderListPage {
  orderList: OrderListItem[];
  recordsTotal?: number;
}

export interface OrderListItem {
  /** Holds "cnc", in any case, for an order that is collected in a store. */
  referenceNo: string;
  createdAt?: string;
  deliveryMode?: string;
  items?: OrderListLine[];
  isAllShipmentReviewed?: boolean;
  isAllProductReviewed?: boolean;
  rescheduleLink?: string;
  awsNo?: string;
  /** The invoice of an order placed in a store. */
  receiptLink?: string;
}

export interface OrderListLine {
  sku?: string;
  name?: string;
  qty?: number;
  image?: string;
  url_key?: string;
  status?: string;
  orderId?: string;
}

/** One order with all that its page shows. */
export interface OrderRecord {
  orderDate?: string;
  fullName?: string;
  phone?: string;
  alternatePhone?: string;
  email?: string;
  currency?: string;
  subTotal?: OrderAmount;
  /** Of goods that were called off or sent back; the total is without it. */
  cancelledAmount?: OrderAmount;
  grandTotal?: OrderAmount;
  shippingInfo?: {
    address?: {
      flatNo?: string;
      address1?: string;
      address2?: string;
      companyInfo?: OrderCompany;
    };
    shippingFeeDetails?: {
      shippingAmt?: OrderAmount;
      shippingMethodInfo?: {
        shippingMethod?: string;
        storeName?: string;
        storeTiming?: string;
        storePlaceId?: string;
      };
    };
    assemblyCharge?: OrderAmount;
    expressShippingCharge?: OrderAmount;
  };
  shippingItemsInfo?: { shipments?: ShipmentRecord[] };
  paymentInfo?: { paymentMode?: string; title?: string; codFee?: OrderAmount };
  promotionInfo?: { discountAmt?: OrderAmount; title?: string; couponCode?: string };
  giftCardInfo?: { redeemInfo?: Redemption; giftCards?: OrderedGiftCard[] };
  tovraRedeemInfo?: Redemption;
  walletRedeemInfo?: Redemption;
}

export interface OrderCompany {
  isUsedBillingAddress?: boolean;
  companyName?: string;
  TRN?: string;
}

export interface Redemption {
  redeemedAmount?: OrderAmount;
}

export interface OrderedGiftCard {
  id?: string;
  sku?: string;
  name?: string;
  productName?: string;
  giftCardName?: string;
  /** An address without its scheme. */
  productImage?: string;
  productPrice?: OrderAmount;
  recipientInfo?: {
    name?: string;
    email?: string;
    mobile?: string;
    note?: string;
    deliveryDateTime?: string;
  };
}

export interface ShipmentRecord {
  /** Begins with "BB" when a seller delivers it. */
  shipmentNo: string;
  lsReference?: string;
  status?: string;
  deliveryDate?: string;
  /** "YYYY-MM-DD". */
  expectedDeliveryDate?: string;
  /** Two 24-hour times joined by a hyphen. */
  deliveryTimeSlot?: string;
  invoiceEligible?: boolean;
  items?: OrderLine[];
}

export interface OrderLine {
  /** Tells lines of one product apart, such as two sizes. */
  lineNumber?: string;
  sku?: string;
  name?: string;
  image?: string;
  url_key?: string;
  qtyOrdered?: number | string;
  qtyReturn?: number | string;
  specialPrice?: OrderAmount;
  price?: OrderAmount;
  discount?: OrderAmount;
  customizationInfo?: MadeToMeasure;
  status?: string;
  isReturnable?: boolean;
  isReturnEligible?: boolean;
  /** When one piece is returned, two pieces and so on. */
  ifReturned?: RefundPreview[];
  installationInfo?: string;
  awbNumber?: string | null;
  itemMode?: string;
}

/** What goods that leave an order bring with them, for the shopper to know before. */
export interface RefundPreview {
  /** What is paid back for them. */
  refund?: OrderAmount;
  /** What else changes in the order. */
  note?: string;
}

/** The order that was just placed, as the confirmation shows it. */
export interface OrderDetails {
  orderNo?: string;
  email?: string;
  currency?: string;
  orderTotal?: OrderAmount;
  subTotal?: OrderAmount;
  shippingCharge?: OrderAmount;
  codCharges?: OrderAmount;
  expressShippingCharge?: OrderAmount;
  discountTotal?: OrderAmount;
  assemblyCharge?: OrderAmount;
  couponCode?: string;
  /** The payment method's title and its code. */
  gateway?: string;
  paymentMode?: string;
  shippingMethod?: string;
  shippingDetails?: {
    fname?: string;
    lname?: string;
    flatNo?: string;
    address1?: string;
    address2?: string;
    telephone?: string;
    alternatePhone?: string;
    city?: string;
    region?: string;
    country?: string;
    companyInfo?: OrderCompany;
  }[];
  shipments?: PlacedShipment[];
  giftCardInfo?: {
    buyerInfo?: { firstName?: string; lastName?: string; email?: string; mobileNumber?: string };
    giftCards?: OrderedGiftCard[];
    redeemInfo?: Redemption;
  };
  walletRedeemInfo?: Redemption;
  tovraRedeemInfo?: Redemption;
}

export interface PlacedShipment {
  shipmentNo?: string;
  supplierInfo?: string;
  deliveryDate?: string;
  timeSlot?: string;
  items?: {
    id?: string;
    sku?: string;
    name?: string;
    image?: string;
    qty?: number;
    nowPrice?: OrderAmount;
    customizationInfo?: MadeToMeasure;
  }[];
}

/** A shipment on its way, as the home page's strip shows it. */
export interface TrackedShipment {
  OrderNumber?: string;
  /** Holds "cnc", in any case, for an order that is collected in a store. */
  referenceNumber?: string;
  /** This shipment's place among those of its order, and their number. */
  shipmentSerialNo?: number;
  totalShipments?: number;
  trackingInfo?: { statusCode?: string }[];
  deliveryDate?: string;
  deliveryTimeSlot?: string;
  trackingLink?: string;
  rescheduleLink?: string;
  awsNo?: string;
  /** "no" for an order placed in a store. */
  onlineOrder?: string;
  created?: string;
}

/** A question on a shipment with its replies. */
export interface ShipmentQuestion {
  qa_id: string;
  description?: string;
  created_by?: 'customer' | 'seller' | 'admin';
  created_at?: string;
  /** "0" while the customer has not replied to a seller or an administrator. */
  is_replied?: string;
  answers?: Omit<ShipmentQuestion, 'answers'>[];
}

/** An offered delivery time, 24-hour; it goes back as it came. */
export interface RescheduleSlot {
  start: string;
  end: string;
}

export interface ReturnRecord {
  returnDetails?: {
    returnId?: string;
    returnReference?: string;
    qtyReturned?: number;
    returnDate?: string;
    orderId?: string;
    returnStatus?: string;
    returnreson?: string;
    address?: string;
    comments?: string;
    resolutionMode?: string;
    timeSlot?: string;
  };
  productDetails?: {
    sku?: string;
    name?: string;
    image?: string;
    nowPrice?: OrderAmount;
    itemCondition?: string;
    returnimage?: string[];
  };
}

/** What a return is at, and what is still to come. */
export interface ReturnHistoryRecord {
  address?: string;
  currency?: string;
  statuses?: QueueHistoryStatus[];
}

/** One step on the way of a cancellation or a return. */
export interface QueueHistoryStatus {
  status?: string;
  statusKey?: string;
  iconStatus?: 'previous' | 'current' | 'next';
  created_at?: string;
  scheduledOn?: string;
  remark?: string;
  /** "wallet", or "refund" for the way in which it was paid. */
  resolution_type?: string;
  amount?: OrderAmount;
}

/** An ordered item, with what cancelling it takes. */
export interface CancellableItem {
  shipmentNo?: string;
  lineNumber?: string;
  sku?: string;
  name?: string;
  image?: string;
  Qty?: number | string;
  total?: OrderAmount;
  currency?: string;
  Status?: string;
  isCancelEligible?: boolean;
  ifCancelled?: RefundPreview;
  customizationInfo?: MadeToMeasure;
  /** "1" where an item can be cancelled in the app. */
  isFlowLs?: string;
  PaymentMode?: string;
  cancelReason?: string;
  resolutionType?: string;
  walletAmount?: OrderAmount;
  tovraAmount?: OrderAmount;
  giftCardAmount?: OrderAmount;
}
