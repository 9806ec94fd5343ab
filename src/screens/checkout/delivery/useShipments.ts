import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { errorToast } from '#/core/report';
import { store } from '#/core/store';
import { calculateShipments, setShipmentTimeAction } from '#/services/cart';

import type { Checkout } from '../useCheckout';
import { needsTimeSlot } from './slots';

/** Recalculates the shipments when the cart or its destination changes, and controls the slot sheet. */
export function useShipments({ cart, destination: { address } }: Checkout) {
  const destination = [cart._id, cart.shippingAddress?.address2, cart.deliveryMethod?.code].join();
  const addressLine = address?.address2 ?? '';
  const [calculatedFor, setCalculatedFor] = useState<string>();
  const [isOpen, setOpen] = useState(false);
  /** The address for which the sheet was closed without selecting all times. */
  const skippedFor = useRef<string>(undefined);
  /** Tapped days by shipment. They’re saved once a time slot is selected. */
  const [tappedDays, setTappedDays] = useState<Record<string, string>>({});
  const [pendingTime, setPendingTime] = useState<{ shipmentId: string; timeId: string }>();

  const handleCalculated = useEffectEvent(() => {
    setCalculatedFor(destination);
    if (skippedFor.current !== addressLine) openIfNeeded();
  });
  useEffect(() => {
    let isActive = true;
    void calculateShipments().then(() => isActive && handleCalculated());
    return () => void (isActive = false);
  }, [destination]);

  function openIfNeeded() {
    if (needsSlots()) setOpen(true);
  }

  /** Returns whether the time slot was booked. */
  async function book(shipmentId: string, timeId: string): Promise<boolean> {
    setPendingTime({ shipmentId, timeId });
    const { success, error } = await setShipmentTimeAction({ shipmentId, timeId });
    setPendingTime(undefined);
    if (success) {
      setTappedDays({});
      openIfNeeded();
    } else {
      errorToast(error.message);
    }
    return success;
  }

  return {
    shipments: cart.shipment?.items ?? [],
    isCalculating: calculatedFor !== destination,
    isOpen,
    open: () => setOpen(true),
    close() {
      setOpen(false);
      if (needsSlots()) skippedFor.current = addressLine;
      setTappedDays({});
    },
    tappedDays,
    tapDay: (shipmentId: string, dateId: string) =>
      setTappedDays((days) => ({ ...days, [shipmentId]: dateId })),
    pendingTime,
    book,
  };
}

/** True if a shipment still needs a time slot. */
const needsSlots = () =>
  store.getState().cart.cartData.shipment?.items?.some(needsTimeSlot) ?? false;

export type Shipments = ReturnType<typeof useShipments>;
