import type { ComponentType } from 'react';

import { LoaderModal, MainButton, useLanguage, VelmoraText } from '#/components';
import { PAYMENT_TYPE_CHECKOUT, PAYMENT_TYPE_PAYFORT } from '#/core/constants/payments';
import type { ByCountry } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { useBusy } from '#/core/useBusy';

import { CardFields } from '../payment/card/CardFields';
import { payByCard, payByProviderCard } from '../payment/card/payByCard';
import { ProviderCardForm } from '../payment/card/ProviderCardPanel';
import { useCardTexts } from '../payment/card/texts';
import { useCardForm } from '../payment/card/useCardForm';
import { useCardToken } from '../payment/card/useCardToken';
import { payAndLeadOn } from '../payment/leadOn';
import type { GetCard, Pay, PlaceOrder } from '../payment/pay';
import { useGiftCardTexts } from './texts';

interface CardPaymentProps {
  /** Orders the gift card that is then paid. */
  placeOrder: (paymentCode: string) => ReturnType<PlaceOrder>;
}

/** The form of the provider that takes cards in the store country. */
export function PaymentStep(props: CardPaymentProps) {
  const country = useAppSelector((state) => state.auth.country);
  const language = useLanguage();
  const CardPayment = forms[country];
  return CardPayment ? (
    <CardPayment {...props} />
  ) : (
    <VelmoraText variant="T13">{notHere[language]}</VelmoraText>
  );
}

const notHere = {
  en: 'Gift cards cannot be paid for in the app in this country yet',
  ar: 'لا يمكن دفع ثمن بطاقات الهدايا عبر التطبيق في هذا البلد بعد',
};

/** The gift card is ordered once its card to pay with is known to be one. */
const usePayment = (pay: Pay, paymentCode: string, { placeOrder }: CardPaymentProps) =>
  useBusy((getCard: GetCard) =>
    payAndLeadOn({ pay, place: () => placeOrder(paymentCode), getCard, isGiftCard: true }),
  );

function TypedCard(props: CardPaymentProps) {
  const { proceedToPayment } = useGiftCardTexts();
  const { getCard, page } = useCardToken();
  const [isPaying, pay] = usePayment(payByCard, PAYMENT_TYPE_PAYFORT, props);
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
  const [isPaying, pay] = usePayment(payByProviderCard, PAYMENT_TYPE_CHECKOUT, props);
  return (
    <>
      <ProviderCardForm onSubmit={pay} processing={isPaying} />
      <LoaderModal visible={isPaying} />
    </>
  );
}

const forms: ByCountry<ComponentType<CardPaymentProps>> = {
  ae: TypedCard,
  om: ProviderCard,
  bh: ProviderCard,
};
