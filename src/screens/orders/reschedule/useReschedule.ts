import { useState } from 'react';

import type { RescheduleSlot, ShipmentRecord } from '#/core/records/orders';
import { errorToast, successToast } from '#/core/report';
import { useAsyncAction } from '#/core/useAsyncAction';
import { deliveryReschedule, getAvailableSlotsForReschedule } from '#/services/orders';

import { useRescheduleTexts } from './texts';

interface RescheduleParams {
  shipment: ShipmentRecord;
  baseDate: string;
  onSuccess: () => void;
}

/** The selected day and time slot, and the slots available on that day. */
export function useReschedule({ shipment: { shipmentNo }, baseDate, onSuccess }: RescheduleParams) {
  const texts = useRescheduleTexts();
  const [day, setDay] = useState('');
  const [slots, setSlots] = useState<RescheduleSlot[]>([]);
  const [slot, selectSlot] = useState<RescheduleSlot>();

  const [isLoading, selectDay] = useAsyncAction(async (selected_date: string) => {
    setDay(selected_date);
    setSlots([]);
    selectSlot(undefined);
    const params = { reference_no: shipmentNo, base_date: baseDate, selected_date };
    setSlots((await getAvailableSlotsForReschedule(params)).data ?? []);
  });

  const [isSubmitting, submit] = useAsyncAction(async () => {
    if (!day || !slot) return;
    const params = { reference_no: shipmentNo, selected_date: day, selected_slot: slot };
    const { success } = await deliveryReschedule(params);
    if (success) {
      onSuccess();
      successToast(texts.shipmentRescheduledSuccessfully);
    } else {
      errorToast(texts.pleaseTryAgainLater);
    }
  });

  return { day, slots, slot, isLoading, isSubmitting, selectDay, selectSlot, submit };
}
