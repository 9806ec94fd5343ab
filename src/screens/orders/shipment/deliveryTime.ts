import { formatLongDate } from '#/core/format';
import { formatTimeSlot } from '#/core/orders';
import type { ShipmentRecord } from '#/core/records/orders';

import type { useOrderTexts } from '../texts';
import {
  SHIPMENT_STATUS_DELIVERED,
  SHIPMENT_STATUS_DELIVERY_SCHEDULED,
  SHIPMENT_STATUS_OUT_FOR_DELIVERY,
  SHIPMENT_STATUS_PARTIALLY_DELIVERED,
  SHIPMENT_STATUS_RESHEDULED,
} from './status';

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

/** Formats the delivery time with the template for the shipment’s status. */
export function formatDeliveryTime(shipment: ShipmentRecord, texts: Texts): string {
  const { status = '', deliveryDate, expectedDeliveryDate, deliveryTimeSlot } = shipment;
  if (deliveryDate) {
    const template = templates[status];
    return template
      ? texts[template]
          .replace('{date}', formatLongDate(deliveryDate) ?? '')
          .replace('{timeSlot}', deliveryTimeSlot ? formatTimeSlot(deliveryTimeSlot) : ' ')
          .trim()
      : '';
  }
  if (!expectedDeliveryDate) return '';
  return texts.expectDeliveryDateMobile.replace(
    '{date}',
    formatLongDate(expectedDeliveryDate) ?? '',
  );
}
