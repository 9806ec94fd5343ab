import { useState } from 'react';

import { Icon, SmallButton } from '#/components';
import { formatDate, labelFor } from '#/core/format';
import type { ShipmentRecord } from '#/core/records/orders';
import { errorToast } from '#/core/report';
import { useAppSelector } from '#/core/store';
import { getAvailableDaysForReschedule } from '#/services/orders';

import { SHIPMENT_STATUS_DELIVERY_SCHEDULED, SHIPMENT_STATUS_RESHEDULED } from '../shipment/status';
import { useOrderTexts } from '../texts';
import { RescheduleSheet } from './RescheduleSheet';
import { useRescheduleTexts } from './texts';

const reschedulableStatuses = [SHIPMENT_STATUS_DELIVERY_SCHEDULED, SHIPMENT_STATUS_RESHEDULED];

interface RescheduleButtonProps {
  shipment: ShipmentRecord;
  /** Runs the request for the available days. */
  run: (request: () => Promise<void>) => void;
}

/** Reschedules a scheduled delivery. */
export function RescheduleButton({ shipment, run }: RescheduleButtonProps) {
  const { rescheduleDelivery } = useOrderTexts();
  const { t_failedToLoadData } = useRescheduleTexts();
  const country = useAppSelector((state) => state.auth.country);
  const [days, setDays] = useState<string[]>();
  const base_date = getNextDay(shipment.deliveryDate);
  async function open() {
    const params = { reference_no: shipment.shipmentNo, base_date };
    const { data } = await getAvailableDaysForReschedule(params);
    if (data) setDays(data);
    else errorToast(t_failedToLoadData);
  }
  if (country !== 'ae' || !reschedulableStatuses.includes(shipment.status ?? '')) return null;
  return (
    <>
      <SmallButton
        label={rescheduleDelivery}
        accessibilityLabel={labelFor(rescheduleDelivery, shipment.shipmentNo)}
        type="with-icon"
        Icon={<Icon name="calendar" size={16} />}
        onPress={() => run(open)}
        extraStyle={{ marginTop: 14 }}
      />
      <RescheduleSheet
        shipment={shipment}
        baseDate={base_date}
        days={days}
        onClose={() => setDays(undefined)}
      />
    </>
  );
}

/** The day after `day`, or tomorrow. */
export function getNextDay(day?: string): string {
  const date = day ? new Date(`${day.slice(0, 10)}T00:00`) : new Date();
  date.setDate(date.getDate() + 1);
  return formatDate(date, 'yyyy-mm-dd');
}
