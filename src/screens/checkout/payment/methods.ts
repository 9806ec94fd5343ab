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
import { isCardProviderAvailable } from '#/services/payments/cards';
import type { HostedPaymentCode } from '#/services/payments/paymentPage';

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
import {
  payOnHostedPage,
  type Pay,
  type PaymentButtonProps,
  type PaymentPanelProps,
  placeWithoutPayment,
} from './pay';

export interface PaymentMethod {
  icon: IconName;
  /** Defaults to always available. */
  isAvailable?: AvailabilityRule;
  /** Shows the accepted card brands below the list. */
  acceptsCards?: boolean;
  /** The cart may include an offer of the card’s bank. */
  supportsBankOffers?: boolean;
  /** Below the title, such as a charge or the instalment amount. */
  Detail?: ComponentType<{ code: string }>;
  /** Below the selected method, such as a card form. */
  Panel?: ComponentType<PaymentPanelProps>;
  /** Replaces the "Place order" button. `null` if the panel contains its own. */
  Button?: ComponentType<PaymentButtonProps> | null;
  pay: Pay;
}

const hostedPage = (code: HostedPaymentCode): PaymentMethod => ({
  icon: 'card',
  pay: payOnHostedPage(code),
});
const payLater = (code: HostedPaymentCode, isAvailable?: AvailabilityRule): PaymentMethod => ({
  icon: 'instalments',
  isAvailable,
  Detail: InstallmentAmount,
  Panel: PayLaterSteps,
  pay: payOnHostedPage(code),
});

/** Supported payment methods by the cart service’s code. Others are hidden. */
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
    supportsBankOffers: true,
    Detail: InstallmentHint,
    Panel: CardPanel,
    pay: payWithCard,
  },
  checkout: {
    icon: 'card',
    isAvailable: isCardProviderAvailable,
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

  tap: hostedPage('tap'),
  tap_knet: hostedPage('tap_knet'),
  tap_apple_pay: hostedPage('tap_apple_pay'),
  oman_net: { ...hostedPage('oman_net'), acceptsCards: true },
  benefit: hostedPage('benefit'),

  tabby: payLater('tabby'),
  tamara: {
    ...payLater('tamara', totalBetween(DEFAULT_TAMARA_MIN_LIMIT, DEFAULT_TAMARA_MAX_LIMIT)),
    acceptsCards: true,
  },
  cashew: payLater('cashew', totalBetween(DEFAULT_CASHEW_MIN_LIMIT, DEFAULT_CASHEW_MAX_LIMIT)),
};

export const getPaymentMethod = ({ code }: PaymentMethodRecord) =>
  (methods as Partial<Record<string, PaymentMethod>>)[code ?? ''];

/** Filters the cart’s payment methods, keeping their order. */
export const getAvailableMethods = (methodRecords: PaymentMethodRecord[], order: PaymentContext) =>
  methodRecords.filter((record) => {
    const method = getPaymentMethod(record);
    return method && (method.isAvailable?.(order, record) ?? true);
  });
