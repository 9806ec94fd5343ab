import { useEffect, useState } from 'react';

import { errorToast } from '#/core/report';
import { store, useAppSelector } from '#/core/store';
import { calculateShipments, setShipmentTimeAction } from '#/services/cart';

import type { Checkout } from '../checkout';
import { type CartShipment, needsTimeSlot } from './slots';

/**
 * The cart's shipments, worked out anew whenever it goes elsewhere, and the sheet with their times.
 * The cart learns the `address` only with the way to pay.
 */
export function useShipments({ address, slotsPromptedFor }: Checkout) {
  const cart = useAppSelector((state) => state.cart.cartData);
  const place = cart.shippingAddress?.address2 || address?.address2 || '';
  const destination = [cart.shippingAddress?.address2, cart.deliveryMethod?.code].join();
  const [calculated, setCalculated] = useState<string>();
  const [isOpen, setOpen] = useState(false);
  /** Days that were tapped since the last answer, by shipment. They count once a time is chosen. */
  const [tappedDays, setTappedDays] = useState<Record<string, string>>({});
  const [pendingTime, setPendingTime] = useState<string>();

  useEffect(() => {
    let isWanted = true;
    void calculateShipments().then(() => {
      if (!isWanted) return;
      setCalculated(destination);
      if (slotsPromptedFor.current !== place) openIfNeeded();
      slotsPromptedFor.current = place;
    });
    return () => {
      isWanted = false;
    };
  }, [destination, place, slotsPromptedFor]);

  const shipments = cart.shipment?.items ?? [];
  const booked = shipments.filter(({ selected }) => selected?.timeId).map(idOf);
  const [bookedBefore, setBookedBefore] = useState(booked);
  if (booked.join() !== bookedBefore.join()) {
    setBookedBefore(booked);
    const hasPassed = shipments
      .filter(needsTimeSlot)
      .some((each) => bookedBefore.includes(idOf(each)));
    if (hasPassed) setOpen(true);
  }

  /** Nobody should leave without having seen that there is something to choose. */
  function openIfNeeded() {
    if (store.getState().cart.cartData.shipment?.items?.some(needsTimeSlot)) setOpen(true);
  }

  /** Gives whether the time is booked. */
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
    isCalculating: calculated !== destination,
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

const idOf = ({ shipmentId }: CartShipment) => shipmentId ?? '';

export type Shipments = ReturnType<typeof useShipments>;
