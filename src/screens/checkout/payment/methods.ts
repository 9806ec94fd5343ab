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
import type { HostedPaymentCode } from '#/services/payments/paymentPage';

import type { Checkout } from '../checkout';
import { ApplePayButton } from './applePay/ApplePayButton';
import { payWithApplePay } from './applePay/payWithApplePay';
import { CardPanel } from './card/CardPanel';
import { InstallmentHint } from './card/InstallmentHint';
import { payWithCard, payWithProviderCard } from './card/payWithCard';
import { ProviderCardPanel } from './card/ProviderCardPanel';
import { CashCharge } from './CashCharge';
import { PayLaterSteps } from './payLater/PayLaterSteps';
import { InstallmentAmount } from './payLater/InstallmentAmount';
import {
  type PaymentContext,
  isCashOnDeliveryAvailable,
  type AvailabilityRule,
  totalBetween,
} from './availability';
import { payOnHostedPage, type Pay, placeWithoutPayment } from './pay';

/** One way to pay. What it does not say is as usual. */
export interface PaymentMethod {
  icon: IconName;
  /** Whether it suits the order. */
  isAvailable?: AvailabilityRule;
  /** Cards can be used with it: their brands are shown below. */
  acceptsCards?: boolean;
  /** Below its title: what it costs, or how it is split. */
  Detail?: ComponentType<{ code: string }>;
  /** Below the chosen row: what the shopper fills in, or should know. */
  Panel?: ComponentType<Checkout>;
  /** In place of the button that places the order; `null` where the panel has it. */
  Button?: ComponentType<Checkout> | null;
  pay: Pay;
}

const page = (code: HostedPaymentCode): PaymentMethod => ({
  icon: 'card',
  pay: payOnHostedPage(code),
});
const inParts = (code: HostedPaymentCode, isOffered?: AvailabilityRule): PaymentMethod => ({
  icon: 'instalments',
  isAvailable: isOffered,
  Detail: InstallmentAmount,
  Panel: PayLaterSteps,
  pay: payOnHostedPage(code),
});

/** Every way to pay, by the code that the cart service gives it. Others are not offered. */
const methods: Record<PaymentCode, PaymentMethod> = {
  cashondelivery: {
    icon: 'cash',
    isAvailable: isCashOnDeliveryAvailable,
    Detail: CashCharge,
    pay: placeWithoutPayment,
  },
  free: { icon: 'cash', pay: placeWithoutPayment },

  payfort: {
    icon: 'card',
    acceptsCards: true,
    Detail: InstallmentHint,
    Panel: CardPanel,
    pay: payWithCard,
  },
  checkout: {
    icon: 'card',
    acceptsCards: true,
    Panel: ProviderCardPanel,
    Button: null,
    pay: payWithProviderCard,
  },
  apple_pay: {
    icon: 'card',
    isAvailable: applePay.isAvailable,
    Button: ApplePayButton,
    pay: payWithApplePay,
  },

  tap: page('tap'),
  tap_knet: page('tap_knet'),
  tap_apple_pay: page('tap_apple_pay'),
  oman_net: { ...page('oman_net'), acceptsCards: true },
  benefit: page('benefit'),

  tabby: inParts('tabby'),
  tamara: {
    ...inParts('tamara', totalBetween(DEFAULT_TAMARA_MIN_LIMIT, DEFAULT_TAMARA_MAX_LIMIT)),
    acceptsCards: true,
  },
  cashew: inParts('cashew', totalBetween(DEFAULT_CASHEW_MIN_LIMIT, DEFAULT_CASHEW_MAX_LIMIT)),
};

export const getPaymentMethod = ({ code }: PaymentMethodRecord) =>
  (methods as Partial<Record<string, PaymentMethod>>)[code ?? ''];

/** What is shown of the methods that the cart offers, in their order. */
export const getAvailableMethods = (offered: PaymentMethodRecord[], order: PaymentContext) =>
  offered.filter((record) => {
    const method = getPaymentMethod(record);
    return method && (method.isAvailable?.(order, record) ?? true);
  });
