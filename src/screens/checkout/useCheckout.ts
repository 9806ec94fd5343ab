import { useRef } from 'react';

import { isPickupCart } from '#/core/cart';
import type { CartOutput } from '#/core/records/cart';
import { useAppSelector } from '#/core/store';
import { useAsyncAction } from '#/core/useAsyncAction';
import { getAmountToPay } from '#/screens/cart/summary/charges';

import { useShippingAddress } from './address';
import { reportPlaceOrderPress } from './payment/analytics';
import { useDiscardCardOnClose } from './payment/card/useCardForm';
import type { GetCard } from './payment/pay';
import { usePaymentSelection } from './payment/usePaymentSelection';
import { toPickupAddress, usePickup } from './pickup/receiver';
import { placeCheckoutOrder } from './placeOrder';
import { useCheckoutConfig } from './texts';

/** The state and actions of the checkout screen. */
export function useCheckout() {
  const cart = useAppSelector((state) => state.cart.cartData);
  const destination = useDestination(cart);
  const { isClickAndCollect } = destination;
  const payment = usePaymentSelection(cart, destination);
  const { selectedMethod, isSending } = payment;
  const isCartLoading = useAppSelector((state) => state.cart.paymentLoading);
  useDiscardCardOnClose();

  const { doNotNavigateToCartIfPlaceOrderUnsuccessFull: staysOnFailure } = useCheckoutConfig();
  /** Tokens of the orders placed from this checkout. */
  const previousOrders = useRef<string[]>([]);
  const [isPlacing, placeOrder] = useAsyncAction(async (getCard?: GetCard) => {
    if (!selectedMethod) return;
    await placeCheckoutOrder(
      {
        method: selectedMethod,
        isClickAndCollect,
        staysOnFailure,
        previousOrders: previousOrders.current,
        onPlaced: (orderToken) => previousOrders.current.push(orderToken),
      },
      getCard,
    );
  });
  const isBlocked = isSending || isPlacing || isCartLoading;
  /** Submits the selected method’s form, while one is shown. */
  const submitForm = useRef<() => void>(undefined);

  return {
    cart,
    destination,
    payment,
    order: {
      canPlaceOrder:
        !!selectedMethod && !isBlocked && (cart.orderCanPlace === true || isClickAndCollect),
      isPlacing,
      /** Called by the payment form once it’s valid. */
      placeOrder,
      registerForm(submit: () => void) {
        submitForm.current = submit;
        return () => void (submitForm.current = undefined);
      },
      /** Submits the payment form if there is one, and places the order. */
      submit() {
        reportPlaceOrderPress(selectedMethod?.code ?? '');
        if (submitForm.current) submitForm.current();
        else placeOrder();
      },
    },
    /** Includes the charge of the selected payment method. */
    amounts: getAmountToPay(cart, { paymentUnSelected: !selectedMethod || isSending }),
    /** The cart is being updated, or the order is being placed. */
    isBlocked,
  };
}

export type Checkout = ReturnType<typeof useCheckout>;

function useDestination(cart: Partial<CartOutput>) {
  const country = useAppSelector((state) => state.auth.country);
  const isClickAndCollect = isPickupCart(cart);
  const { pickup, isLoading } = usePickup();
  const pickupAddress = pickup && !isLoading ? toPickupAddress(pickup, country) : undefined;
  const homeAddress = useShippingAddress();
  return {
    isClickAndCollect,
    /** The last selected store, also for home delivery. */
    pickup,
    /** The home address, or that of the pickup store. */
    address: isClickAndCollect ? pickupAddress : homeAddress,
  };
}

export type Destination = ReturnType<typeof useDestination>;
