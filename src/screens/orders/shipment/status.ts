import { CANCEL_ITEM_SCREEN, SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import type { ShipmentRecord } from '#/core/records/orders';
import { readTexts } from '#/core/settings';

/** The order service's own words, compared as they stand. */
export const SHIPMENT_STATUS_DELIVERY_SCHEDULED = 'Delivery Scheduled';
export const SHIPMENT_STATUS_RESHEDULED = 'Rescheduled';
export const SHIPMENT_STATUS_PARTIALLY_DELIVERED = 'Partially Delivered';
export const SHIPMENT_STATUS_OUT_FOR_DELIVERY = 'Out For Delivery';
export const SHIPMENT_STATUS_DELIVERED = 'Delivered';
export const SHIPMENT_STATUS_CANCELED = 'Canceled';

export type ShipmentStatusKey =
  | 'pending'
  | 'processing'
  | 'confirmed'
  | 'deliveryscheduled'
  | 'rescheduled'
  | 'partiallydelivered'
  | 'delivered'
  | 'canceled'
  | 'cancelpending'
  | 'cancelrejected'
  | 'return'
  | '';

const defaults = {
  pendingLabel: 'Pending',
  processingLabel: 'Processing',
  deliveredLabel: 'Delivered',
  cancelledLabel: 'Cancelled',
  confirmedLabel: 'Confirmed',
  rejectedLabel: 'Cancel Rejected',
  cancellationProgressLabel: 'Cancellation in progress',
};

type Spelling = { status: ShipmentStatusKey; text: keyof typeof defaults } | FixedSpelling;
interface FixedSpelling {
  status: ShipmentStatusKey;
  label: string;
}

/** Every spelling that is known, in lower case, without spaces, hyphens and underscores. */
const spellings: Partial<Record<string, Spelling>> = {
  pending: { status: 'pending', text: 'pendingLabel' },
  processing: { status: 'processing', text: 'processingLabel' },
  delivered: { status: 'delivered', text: 'deliveredLabel' },
  cancelled: { status: 'canceled', text: 'cancelledLabel' },
  canceled: { status: 'canceled', text: 'cancelledLabel' },
  confirmed: { status: 'confirmed', text: 'confirmedLabel' },
  cancelrejected: { status: 'cancelrejected', text: 'rejectedLabel' },
  cancellationinprogress: { status: 'cancelpending', text: 'cancellationProgressLabel' },
  cancelpending: { status: 'cancelpending', text: 'cancellationProgressLabel' },
  deliveryscheduled: { status: 'deliveryscheduled', label: 'Delivery Scheduled' },
  rescheduled: { status: 'rescheduled', label: 'Rescheduled' },
  return: { status: 'return', label: 'Return' },
  partiallydelivered: { status: 'partiallydelivered', label: 'Partially Delivered' },
};

/** What a status means, however it is written, and how it is called. */
export function statusChecker(raw?: string | null): FixedSpelling {
  const known = spellings[(raw ?? '').toLowerCase().replace(/[\s_-]+/g, '')];
  if (!known) return { status: '', label: '' };
  if ('label' in known) return known;
  const texts = readTexts(SCREEN_NAME_MY_ACCOUNT, CANCEL_ITEM_SCREEN, defaults);
  return { status: known.status, label: texts[known.text] };
}

/** A status for those who read it. The order service writes only English. */
export function getStatusText(raw: string, language: string): string {
  const arabic = language === 'ar' && inArabic[raw.toLowerCase()];
  return arabic || raw.charAt(0).toUpperCase() + raw.slice(1);
}

const inArabic: Partial<Record<string, string>> = {
  pending: 'قيد الانتظار',
  processing: 'قيد المعالجة',
  confirmed: 'مؤكد',
  'delivery scheduled': 'تمت جدولة التوصيل',
  rescheduled: 'أُعيدت جدولة التوصيل',
  'out for delivery': 'في الطريق إليك',
  'partially delivered': 'تم توصيل جزء منه',
  delivered: 'تم التوصيل',
  canceled: 'ملغى',
  cancelled: 'ملغى',
  'cancel pending': 'الإلغاء قيد التنفيذ',
};

const calledOff: ShipmentStatusKey[] = ['canceled', 'cancelpending'];

/** A shipment of which nothing comes any more, whatever the order service says of the whole. */
export function withCancelledStatus(shipment: ShipmentRecord): ShipmentRecord {
  const statuses = (shipment.items ?? []).map(({ status }) => status);
  const keys = statuses.map((status) => statusChecker(status).status);
  if (keys.length === 0 || !keys.every((key) => calledOff.includes(key))) return shipment;
  const pending = keys.indexOf('cancelpending');
  return { ...shipment, status: statuses[Math.max(0, pending)] };
}
