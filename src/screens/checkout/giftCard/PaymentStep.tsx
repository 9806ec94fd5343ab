import type { ComponentType } from 'react';

import { LoaderModal, MainButton } from '#/components';
import type { CountryCode } from '#/core/constants/countries';
import {
  PAYMENT_TYPE_CHECKOUT,
  PAYMENT_TYPE_PAYFORT,
  PAYMENT_TYPE_TAP,
} from '#/core/constants/payments';
import { useAppSelector } from '#/core/store';
import { useAsyncAction } from '#/core/useAsyncAction';

import { CardFields } from '../payment/card/CardFields';
import { cardPayment, payWithProviderCard } from '../payment/card/payWithCard';
import { ProviderCardForm } from '../payment/card/ProviderCardPanel';
import { useCardTexts } from '../payment/card/texts';
import { useCardForm } from '../payment/card/useCardForm';
import { useCardToken } from '../payment/card/useCardToken';
import { payAndNavigate } from '../payment/payAndNavigate';
import { type GetCard, payOnHostedPage, type Pay, type PlaceOrder } from '../payment/pay';
import { type CardType, useGiftCardTexts } from './texts';

interface CardPaymentProps {
  /** Orders the gift card that is then paid. */
  placeOrder: (paymentCode: string) => ReturnType<PlaceOrder>;
  /** How it is to look. */
  cardType?: CardType;
}

/** The way in which cards are taken in the store country. */
export function PaymentStep(props: CardPaymentProps) {
  const CardPayment = ways[useAppSelector((state) => state.auth.country)];
  return <CardPayment {...props} />;
}

/** The gift card is ordered once its card to pay with is known to be one. */
const usePayment = (pay: Pay, paymentCode: string, { placeOrder }: CardPaymentProps) =>
  useAsyncAction((getCard?: GetCard) =>
    payAndNavigate({ pay, place: () => placeOrder(paymentCode), getCard, isGiftCard: true }),
  );

function TypedCard(props: CardPaymentProps) {
  const { proceedToPayment } = useGiftCardTexts();
  const { getCard, page } = useCardToken();
  const [isPaying, pay] = usePayment(
    cardPayment({ index: props.cardType?.type, method: props.cardType?.name }),
    PAYMENT_TYPE_PAYFORT,
    props,
  );
  const form = useCardForm((typed) => pay(() => getCard(typed)), useCardTexts());
  return (
    <>
      <CardFields form={form} />
      <MainButton label={proceedToPayment} processing={isPaying} onPress={form.submit} />
      {page}
      <LoaderModal visible={isPaying} />
    </>
  );
}

function ProviderCard(props: CardPaymentProps) {
  const [isPaying, pay] = usePayment(payWithProviderCard, PAYMENT_TYPE_CHECKOUT, props);
  return (
    <>
      <ProviderCardForm onSubmit={pay} processing={isPaying} />
      <LoaderModal visible={isPaying} />
    </>
  );
}

/** The card is typed on the page of the provider. */
function CardOnPage(props: CardPaymentProps) {
  const { proceedToPayment } = useGiftCardTexts();
  const [isPaying, pay] = usePayment(payOnHostedPage(PAYMENT_TYPE_TAP), PAYMENT_TYPE_TAP, props);
  return (
    <>
      <MainButton label={proceedToPayment} processing={isPaying} onPress={() => pay()} />
      <LoaderModal visible={isPaying} />
    </>
  );
}

const ways: Record<CountryCode, ComponentType<CardPaymentProps>> = {
  ae: TypedCard,
  om: ProviderCard,
  bh: ProviderCard,
  qa: CardOnPage,
};
