import type { ComponentType } from 'react';

import type { IconName } from '#/components';
import type { PaymentMethodRecord } from '#/core/records/cart';

import type { Checkout } from '../checkout';
import { CashCharge } from './CashCharge';
import { Instalments } from './Instalments';
import { type Circumstances, isCashTaken, type Rule, within } from './offered';
import { type Pay, withoutPaying } from './pay';

/** One way to pay. What it does not say is as usual. */
export interface PaymentMethod {
  icon: IconName;
  /** Whether it suits the order. */
  isOffered?: Rule;
  /** Below its title: what it costs, or how it is split. */
  Detail?: ComponentType<{ code: string }>;
  /** Below the chosen row: what the shopper fills in, or should know. */
  Panel?: ComponentType<Checkout>;
  /** A method that the app cannot settle yet is shown, and cannot be chosen. */
  pay?: Pay;
}

const card: PaymentMethod = { icon: 'card' };
const inParts: PaymentMethod = { icon: 'instalments', Detail: Instalments };

/** Every way to pay, by the code that the cart service gives it. Others are not offered. */
const methods: Partial<Record<string, PaymentMethod>> = {
  cashondelivery: {
    icon: 'cash',
    isOffered: isCashTaken,
    Detail: CashCharge,
    pay: withoutPaying,
  },
  free: { icon: 'cash', pay: withoutPaying },

  payfort: card,
  checkout: card,
  apple_pay: card,

  tap: card,
  tap_knet: card,
  tap_apple_pay: card,
  oman_net: card,
  benefit: card,

  tabby: inParts,
  tamara: { ...inParts, isOffered: within(200, 5000) },
  cashew: { ...inParts, isOffered: within(200, 15000) },
};

export const methodOf = ({ code }: PaymentMethodRecord) => methods[code ?? ''];

/** What is shown of the methods that the cart offers, in their order. */
export const shownMethods = (offered: PaymentMethodRecord[], order: Circumstances) =>
  offered.filter((record) => {
    const method = methodOf(record);
    return method && (method.isOffered?.(order, record) ?? true);
  });
