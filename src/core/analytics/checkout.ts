import type { CartData } from './types';

export function onCheckOutLogEvent(_cart: { cartData: CartData }) {}

export function addShippingInfoEvent(_cart: { cartData: CartData }) {}

export function logPaymentInfo(_payment: { cartData: CartData; paymentType: string }) {}
