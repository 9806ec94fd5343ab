import { longDate } from '#/core/format';
import type { ShipmentRecord } from '#/core/records/orders';

import type { useOrderTexts } from '../texts';
import {
  SHIPMENT_STATUS_DELIVERED,
  SHIPMENT_STATUS_DELIVERY_SCHEDULED,
  SHIPMENT_STATUS_OUT_FOR_DELIVERY,
  SHIPMENT_STATUS_PARTIALLY_DELIVERED,
  SHIPMENT_STATUS_RESHEDULED,
} from './status';

/** "17:45" as "5:45 PM"; whatever else it is given stays as it is. */
export function tConvert(time = ''): string {
  const [, hour, rest] = /^([01]\d|2[0-3])((?::[0-5]\d){1,2})$/.exec(time) ?? [];
  if (!hour) return time;
  return `${Number(hour) % 12 || 12}${rest} ${Number(hour) < 12 ? 'AM' : 'PM'}`;
}

/** "09:00-13:00" as "9:00 AM - 1:00 PM". */
export const slotText = (slot: string) =>
  slot
    .split('-')
    .map((time) => tConvert(time.trim()))
    .join(' - ');

type Texts = Pick<
  ReturnType<typeof useOrderTexts>,
  | 'deliveryScheduledOnMobile'
  | 'deliveryRescheduledOnMobile'
  | 'partiallyDeliveredOnMobile'
  | 'outForDeliveryOnMobile'
  | 'deliveredOnMobileV2'
  | 'expectDeliveryDateMobile'
>;

const templates: Partial<Record<string, keyof Texts>> = {
  [SHIPMENT_STATUS_DELIVERY_SCHEDULED]: 'deliveryScheduledOnMobile',
  [SHIPMENT_STATUS_RESHEDULED]: 'deliveryRescheduledOnMobile',
  [SHIPMENT_STATUS_PARTIALLY_DELIVERED]: 'partiallyDeliveredOnMobile',
  [SHIPMENT_STATUS_OUT_FOR_DELIVERY]: 'outForDeliveryOnMobile',
  [SHIPMENT_STATUS_DELIVERED]: 'deliveredOnMobileV2',
};

/** When a shipment comes or came, as its status wants it said. */
export function deliveryText(shipment: ShipmentRecord, texts: Texts): string {
  const { status = '', deliveryDate, expectedDeliveryDate, deliveryTimeSlot } = shipment;
  if (deliveryDate) {
    const template = templates[status];
    return template
      ? texts[template]
          .replace('{date}', longDate(deliveryDate) ?? '')
          .replace('{timeSlot}', deliveryTimeSlot ? slotText(deliveryTimeSlot) : ' ')
          .trim()
      : '';
  }
  if (!expectedDeliveryDate) return '';
  return texts.expectDeliveryDateMobile.replace('{date}', longDate(expectedDeliveryDate) ?? '');
}
