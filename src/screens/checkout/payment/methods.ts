import type { ComponentType } from 'react';

import type { IconName } from '#/components';
import {
  DEFAULT_CASHEW_MAX_LIMIT,
  DEFAULT_CASHEW_MIN_LIMIT,
  DEFAULT_TAMARA_MAX_LIMIT,
  DEFAULT_TAMARA_MIN_LIMIT,
} from '#/core/constants/limits';
import type { PaymentCode } from '#/core/constants/payments';
import type { PaymentMethodRecord } from '#/core/records/cart';
import { applePay } from '#/platform/applePay';
import type { PagePayment } from '#/services/payments/paymentPage';

import type { Checkout } from '../checkout';
import { ApplePayButton } from './applePay/ApplePayButton';
import { payByApple } from './applePay/payByApple';
import { CardPanel } from './card/CardPanel';
import { InstalmentHint } from './card/InstalmentHint';
import { payByCard, payByProviderCard } from './card/payByCard';
import { ProviderCardPanel } from './card/ProviderCardPanel';
import { CashCharge } from './CashCharge';
import { Explainer } from './later/Explainer';
import { Instalments } from './later/Instalments';
import { type Circumstances, isCashTaken, type Rule, within } from './offered';
import { onPageOf, type Pay, withoutPaying } from './pay';

/** One way to pay. What it does not say is as usual. */
export interface PaymentMethod {
  icon: IconName;
  /** Whether it suits the order. */
  isOffered?: Rule;
  /** Cards can be used with it: their brands are shown below. */
  takesCards?: boolean;
  /** Below its title: what it costs, or how it is split. */
  Detail?: ComponentType<{ code: string }>;
  /** Below the chosen row: what the shopper fills in, or should know. */
  Panel?: ComponentType<Checkout>;
  /** In place of the button that places the order; `null` where the panel has it. */
  Button?: ComponentType<Checkout> | null;
  pay: Pay;
}

const page = (code: PagePayment): PaymentMethod => ({ icon: 'card', pay: onPageOf(code) });
const inParts = (code: PagePayment, isOffered?: Rule): PaymentMethod => ({
  icon: 'instalments',
  isOffered,
  Detail: Instalments,
  Panel: Explainer,
  pay: onPageOf(code),
});

/** Every way to pay, by the code that the cart service gives it. Others are not offered. */
const methods: Record<PaymentCode, PaymentMethod> = {
  cashondelivery: {
    icon: 'cash',
    isOffered: isCashTaken,
    Detail: CashCharge,
    pay: withoutPaying,
  },
  free: { icon: 'cash', pay: withoutPaying },

  payfort: {
    icon: 'card',
    takesCards: true,
    Detail: InstalmentHint,
    Panel: CardPanel,
    pay: payByCard,
  },
  checkout: {
    icon: 'card',
    takesCards: true,
    Panel: ProviderCardPanel,
    Button: null,
    pay: payByProviderCard,
  },
  apple_pay: {
    icon: 'card',
    isOffered: applePay.isAvailable,
    Button: ApplePayButton,
    pay: payByApple,
  },

  tap: page('tap'),
  tap_knet: page('tap_knet'),
  tap_apple_pay: page('tap_apple_pay'),
  oman_net: { ...page('oman_net'), takesCards: true },
  benefit: page('benefit'),

  tabby: inParts('tabby'),
  tamara: {
    ...inParts('tamara', within(DEFAULT_TAMARA_MIN_LIMIT, DEFAULT_TAMARA_MAX_LIMIT)),
    takesCards: true,
  },
  cashew: inParts('cashew', within(DEFAULT_CASHEW_MIN_LIMIT, DEFAULT_CASHEW_MAX_LIMIT)),
};

export const methodOf = ({ code }: PaymentMethodRecord) =>
  (methods as Partial<Record<string, PaymentMethod>>)[code ?? ''];

/** What is shown of the methods that the cart offers, in their order. */
export const shownMethods = (offered: PaymentMethodRecord[], order: Circumstances) =>
  offered.filter((record) => {
    const method = methodOf(record);
    return method && (method.isOffered?.(order, record) ?? true);
  });
