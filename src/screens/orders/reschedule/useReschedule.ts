import { useState } from 'react';

import type { RescheduleSlot, ShipmentRecord } from '#/core/records/orders';
import { errorToast, successToast } from '#/core/report';
import { useAsyncAction } from '#/core/useAsyncAction';
import {
  deliveryReschedule,
  getAvailableSlotsForReschedule,
  getTrackingDetails,
} from '#/services/orders';
import { confirmMutation } from '#/services/confirmMutation';

import { useRescheduleTexts } from './texts';

interface Wish {
  shipment: ShipmentRecord;
  baseDate: string;
  onSuccess: () => void;
}

/** The chosen day with its times, and the chosen time. */
export function useReschedule({ shipment: { shipmentNo }, baseDate, onSuccess }: Wish) {
  const texts = useRescheduleTexts();
  const [day, setDay] = useState('');
  const [slots, setSlots] = useState<RescheduleSlot[]>([]);
  const [slot, chooseSlot] = useState<RescheduleSlot>();

  const [isLoading, chooseDay] = useAsyncAction(async (selected_date: string) => {
    setDay(selected_date);
    setSlots([]);
    chooseSlot(undefined);
    const wish = { reference_no: shipmentNo, base_date: baseDate, selected_date };
    setSlots((await getAvailableSlotsForReschedule(wish)).data ?? []);
  });

  const [isSending, send] = useAsyncAction(async () => {
    if (!day || !slot) return;
    const wish = { reference_no: shipmentNo, selected_date: day, selected_slot: slot };
    if (await confirmMutation(await deliveryReschedule(wish), () => comesOn(day, slot))) {
      onSuccess();
      successToast(texts.shipmentRescheduledSuccessfully);
    } else {
      errorToast(texts.pleaseTryAgainLater);
    }
  });

  async function comesOn(chosenDay: string, { start, end }: RescheduleSlot) {
    const { data } = await getTrackingDetails({ reference_no: shipmentNo });
    const isThatDay = data?.deliveryDate?.startsWith(chosenDay);
    return !!isThatDay && data?.deliveryTimeSlot === `${start}-${end}`;
  }

  return { day, slots, slot, isLoading, isSending, chooseDay, chooseSlot, send };
}
