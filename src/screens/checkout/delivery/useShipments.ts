import { useEffect, useState } from 'react';

import { errorToast } from '#/core/report';
import { store, useAppSelector } from '#/core/store';
import { calculateShipments, setShipmentTimeAction } from '#/services/cart';

/** The cart's shipments, worked out anew whenever it goes elsewhere. */
export function useShipments() {
  const cart = useAppSelector((state) => state.cart.cartData);
  const destination = [cart.shippingAddress?.address2, cart.deliveryMethod?.code].join();
  const [calculated, setCalculated] = useState<string>();
  const [pendingTime, setPendingTime] = useState<string>();

  useEffect(() => {
    let isWanted = true;
    void calculateShipments().then(() => isWanted && setCalculated(destination));
    return () => {
      isWanted = false;
    };
  }, [destination]);

  async function book(shipmentId: string, timeId: string) {
    setPendingTime(timeId);
    const { success, error } = await setShipmentTimeAction({ shipmentId, timeId });
    if (!success) errorToast(error.message, store.getState().auth.language);
    setPendingTime(undefined);
  }
  return {
    shipments: cart.shipment?.items ?? [],
    isCalculating: calculated !== destination,
    pendingTime,
    book,
  };
}
