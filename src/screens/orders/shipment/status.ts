import { CANCEL_ITEM_SCREEN, SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import { readTexts } from '#/core/settings';

/** Statuses as returned by the order service. */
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

type StatusEntry = { status: ShipmentStatusKey; text: keyof typeof defaults } | StatusLabel;
interface StatusLabel {
  status: ShipmentStatusKey;
  label: string;
}

/** Keyed by the status in lower case, without spaces, hyphens or underscores. */
const statusEntries: Partial<Record<string, StatusEntry>> = {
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

/** Normalises a status and returns its label. */
export function statusChecker(raw?: string | null): StatusLabel {
  const entry = statusEntries[(raw ?? '').toLowerCase().replace(/[\s_-]+/g, '')];
  if (!entry) return { status: '', label: '' };
  if ('label' in entry) return entry;
  const texts = readTexts(SCREEN_NAME_MY_ACCOUNT, CANCEL_ITEM_SCREEN, defaults);
  return { status: entry.status, label: texts[entry.text] };
}

/** Returns a status for display. The order service only returns English. */
export function getStatusText(raw: string, language: string): string {
  const translation = language === 'ar' && arabicTexts[raw.toLowerCase()];
  return translation || raw.charAt(0).toUpperCase() + raw.slice(1);
}

const arabicTexts: Partial<Record<string, string>> = {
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
