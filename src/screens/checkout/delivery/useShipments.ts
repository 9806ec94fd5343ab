import { useEffect, useState } from 'react';

import { errorToast } from '#/core/report';
import { store, useAppSelector } from '#/core/store';
import { calculateShipments, setShipmentTimeAction } from '#/services/cart';

import type { Checkout } from '../useCheckout';
import { type CartShipment, needsTimeSlot } from './slots';

/**
 * Recalculates the shipments when the cart or its destination changes, and controls the slot sheet.
 * The cart only receives `address` together with a payment method.
 */
export function useShipments({ destination: { address }, slotsPromptedFor }: Checkout) {
  const cart = useAppSelector((state) => state.cart.cartData);
  const addressLine = cart.shippingAddress?.address2 || address?.address2 || '';
  const destination = [cart._id, cart.shippingAddress?.address2, cart.deliveryMethod?.code].join();
  const [calculatedFor, setCalculatedFor] = useState<string>();
  const [isOpen, setOpen] = useState(false);
  /** Tapped days by shipment. They’re saved once a time slot is selected. */
  const [tappedDays, setTappedDays] = useState<Record<string, string>>({});
  const [pendingTime, setPendingTime] = useState<string>();

  useEffect(() => {
    let isActive = true;
    void calculateShipments().then(() => {
      if (!isActive) return;
      setCalculatedFor(destination);
      if (slotsPromptedFor.current !== addressLine) openIfNeeded();
      slotsPromptedFor.current = needsSlots() ? addressLine : undefined;
    });
    return () => {
      isActive = false;
    };
  }, [destination, addressLine, slotsPromptedFor]);

  const shipments = cart.shipment?.items ?? [];
  const bookedIds = shipments.filter(({ selected }) => selected?.timeId).map(getId);
  const [previousIds, setPreviousIds] = useState(bookedIds);
  if (bookedIds.join() !== previousIds.join()) {
    setPreviousIds(bookedIds);
    const hasExpired = shipments
      .filter(needsTimeSlot)
      .some((each) => previousIds.includes(getId(each)));
    if (hasExpired) setOpen(true);
  }

  function openIfNeeded() {
    if (needsSlots()) setOpen(true);
  }

  /** Returns whether the time slot was booked. */
  async function book(shipmentId: string, timeId: string): Promise<boolean> {
    setPendingTime(timeId);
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
    shipments,
    isCalculating: calculatedFor !== destination,
    isOpen,
    open: () => setOpen(true),
    close() {
      setOpen(false);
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

const getId = ({ shipmentId }: CartShipment) => shipmentId ?? '';

export type Shipments = ReturnType<typeof useShipments>;
