import type { MadeToMeasure } from './cart';

/** The order service returns amounts as numbers or numeric strings. */
export type OrderAmount = number | string | null;

/** One page of the order history. */
export interface OrderListPage {
  orderList: OrderListItem[];
  recordsTotal?: number;
}

export interface OrderListItem {
  /** Contains "cnc" (in any case) for click & collect orders. */
  referenceNo: string;
  createdAt?: string;
  deliveryMode?: string;
  items?: OrderListLine[];
  isAllShipmentReviewed?: boolean;
  isAllProductReviewed?: boolean;
  rescheduleLink?: string;
  awsNo?: string;
  /** Receipt of an in-store purchase. */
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

/** Order details. */
export interface OrderRecord {
  orderDate?: string;
  fullName?: string;
  phone?: string;
  alternatePhone?: string;
  email?: string;
  currency?: string;
  subTotal?: OrderAmount;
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

interface OrderCompany {
  isUsedBillingAddress?: boolean;
  companyName?: string;
  TRN?: string;
}

interface Redemption {
  redeemedAmount?: OrderAmount;
}

export interface OrderedGiftCard {
  id?: string;
  sku?: string;
  name?: string;
  productName?: string;
  giftCardName?: string;
  /** URL without a scheme. */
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
  /** Starts with "BB" if the seller delivers the shipment. */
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
  installationInfo?: string;
  awbNumber?: string | null;
  itemMode?: string;
}

/** The placed order, for the confirmation screen. */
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
  /** The payment method’s title and its code. */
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

/** A shipment in the home page’s tracking strip. */
export interface TrackedShipment {
  OrderNumber?: string;
  /** Contains "cnc" (in any case) for click & collect orders. */
  referenceNumber?: string;
  /** The shipment’s number within its order, counted from 1. */
  shipmentSerialNo?: number;
  totalShipments?: number;
  trackingInfo?: { statusCode?: string }[];
  deliveryDate?: string;
  deliveryTimeSlot?: string;
  trackingLink?: string;
  rescheduleLink?: string;
  awsNo?: string;
  /** "no" for an in-store purchase. */
  onlineOrder?: string;
  created?: string;
}

/** A customer’s question about a shipment, with replies. */
export interface ShipmentQuestion {
  qa_id: string;
  description?: string;
  created_by?: 'customer' | 'seller' | 'admin';
  created_at?: string;
  /** "0" while a seller’s or administrator’s message awaits the customer’s reply. */
  is_replied?: string;
  answers?: Omit<ShipmentQuestion, 'answers'>[];
}

/** An available delivery slot in 24-hour format, sent back unchanged when selected. */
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

/** Past, current and upcoming statuses of a cancellation or return. */
export interface ReturnHistoryRecord {
  address?: string;
  currency?: string;
  statuses?: QueueHistoryStatus[];
}

export interface QueueHistoryStatus {
  status?: string;
  statusKey?: string;
  iconStatus?: 'previous' | 'current' | 'next';
  created_at?: string;
  scheduledOn?: string;
  remark?: string;
  /** "wallet", or "refund" for the original payment method. */
  resolution_type?: string;
  amount?: OrderAmount;
}

/** An ordered item, with its cancellation details. */
export interface CancellableItem {
  shipmentNo?: string;
  sku?: string;
  name?: string;
  image?: string;
  Qty?: number | string;
  total?: OrderAmount;
  currency?: string;
  Status?: string;
  isCancelEligible?: boolean;
  /** "1" if the item can be cancelled in the app. */
  isFlowLs?: string;
  PaymentMode?: string;
  cancelReason?: string;
  resolutionType?: string;
  walletAmount?: OrderAmount;
  tovraAmount?: OrderAmount;
  giftCardAmount?: OrderAmount;
}
