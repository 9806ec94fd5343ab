import type { ComponentType } from 'react';

import { LoaderModal, MainButton } from '#/components';
import type { CountryCode } from '#/core/constants/countries';
import {
  PAYMENT_TYPE_CHECKOUT,
  PAYMENT_TYPE_PAYFORT,
  PAYMENT_TYPE_TAP,
} from '#/core/constants/payments';
import type { GiftCardType } from '#/core/records/giftCards';
import { useAppSelector } from '#/core/store';
import { useAsyncAction } from '#/core/useAsyncAction';
import { isCardProviderAvailable } from '#/services/payments/cards';

import { CardFields } from '../payment/card/CardFields';
import { createCardPayment, payWithProviderCard } from '../payment/card/payWithCard';
import { ProviderCardForm } from '../payment/card/ProviderCardPanel';
import { useCardTexts } from '../payment/card/texts';
import { useCardForm } from '../payment/card/useCardForm';
import { useCardToken } from '../payment/card/useCardToken';
import { payAndNavigate } from '../payment/payAndNavigate';
import { type GetCard, payOnHostedPage, type Pay, type PlaceOrder } from '../payment/pay';
import { useGiftCardTexts } from './texts';

interface CardPaymentProps {
  /** Places the gift card order before it’s charged. */
  placeOrder: (paymentCode: string) => ReturnType<PlaceOrder>;
  /** The selected design. */
  cardType?: GiftCardType;
}

/** Uses the card provider of the store’s country. */
export function PaymentStep(props: CardPaymentProps) {
  const country = useAppSelector((state) => state.auth.country);
  const isUnavailable =
    cardPayments[country] === ProviderCardPayment && !isCardProviderAvailable({ country });
  const CardPayment = isUnavailable ? HostedPagePayment : cardPayments[country];
  return <CardPayment {...props} />;
}

const usePayment = (pay: Pay, paymentCode: string, { placeOrder }: CardPaymentProps) =>
  useAsyncAction((getCard?: GetCard) =>
    payAndNavigate({ pay, placeOrder: () => placeOrder(paymentCode), getCard, isGiftCard: true }),
  );

function CardFormPayment(props: CardPaymentProps) {
  const { proceedToPayment } = useGiftCardTexts();
  const { getCard, page } = useCardToken();
  const [isPaying, pay] = usePayment(
    createCardPayment({ index: props.cardType?.type, method: props.cardType?.name }),
    PAYMENT_TYPE_PAYFORT,
    props,
  );
  const form = useCardForm((card) => pay(() => getCard(card)), useCardTexts());
  return (
    <>
      <CardFields form={form} />
      <MainButton label={proceedToPayment} processing={isPaying} onPress={form.submit} />
      {page}
      <LoaderModal visible={isPaying} />
    </>
  );
}

function ProviderCardPayment(props: CardPaymentProps) {
  const [isPaying, pay] = usePayment(payWithProviderCard, PAYMENT_TYPE_CHECKOUT, props);
  return (
    <>
      <ProviderCardForm onSubmit={pay} processing={isPaying} />
      <LoaderModal visible={isPaying} />
    </>
  );
}

/** The customer enters the card on the provider’s page. */
function HostedPagePayment(props: CardPaymentProps) {
  const { proceedToPayment } = useGiftCardTexts();
  const [isPaying, pay] = usePayment(payOnHostedPage(PAYMENT_TYPE_TAP), PAYMENT_TYPE_TAP, props);
  return (
    <>
      <MainButton label={proceedToPayment} processing={isPaying} onPress={() => pay()} />
      <LoaderModal visible={isPaying} />
    </>
  );
}

const cardPayments: Record<CountryCode, ComponentType<CardPaymentProps>> = {
  ae: CardFormPayment,
  om: ProviderCardPayment,
  bh: ProviderCardPayment,
  qa: HostedPagePayment,
};
