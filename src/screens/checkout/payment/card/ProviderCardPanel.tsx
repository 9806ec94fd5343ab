import { StyleSheet, View } from 'react-native';

import { MainButton, palette } from '#/components';
import { PAYMENT_METHOD_COMPONENT } from '#/core/constants/componentKeys';
import { PAYMENT_TYPE_CHECKOUT } from '#/core/constants/payments';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import { errorToast } from '#/core/report';
import { useTexts } from '#/core/settings';
import { tokenizeCard } from '#/services/payments/cards';

import type { GetCard, PaymentPanelProps } from '../pay';
import { reportPlaceOrderPress } from '../analytics';
import { CardFields } from './CardFields';
import { useCardForm } from './useCardForm';

const defaults = {
  checkoutPaymentPlaceOrder: 'PLACE ORDER',
  checkoutPaymentInvalidCard: 'Card number invalid',
  checkoutPaymentInvalidExpirydate: 'Invalid expiry date',
  checkoutPaymentInvalidCvv: 'Invalid cvv',
};

interface ProviderCardFormProps {
  /** Receives a function that tokenises the card. */
  onSubmit: (getCard: GetCard) => void;
  disabled?: boolean;
  processing?: boolean;
}

/** The card form of the second provider, with its own submit button. */
export function ProviderCardForm({ onSubmit, disabled, processing }: ProviderCardFormProps) {
  const texts = useTexts(SCREEN_NAME_CHECKOUT, PAYMENT_METHOD_COMPONENT, defaults);
  const form = useCardForm(
    (card) =>
      onSubmit(async () => {
        const { data: token, error } = await tokenizeCard(card);
        return token ? { token } : void errorToast(error?.message);
      }),
    {
      cardError: texts.checkoutPaymentInvalidCard,
      expiryError: texts.checkoutPaymentInvalidExpirydate,
      cvvError: texts.checkoutPaymentInvalidCvv,
    },
  );
  const isReady = form.isComplete && !disabled;
  return (
    <View style={styles.form}>
      <CardFields form={form} />
      <MainButton
        label={texts.checkoutPaymentPlaceOrder}
        disabled={!isReady}
        processing={processing}
        onPress={form.submit}
        backgroundColor={isReady || processing ? palette.black : palette.grey_9}
      />
    </View>
  );
}

export const ProviderCardPanel = ({
  placeOrder,
  canPlaceOrder,
  isPlacing,
}: Omit<PaymentPanelProps, 'code' | 'registerForm'>) => (
  <ProviderCardForm
    onSubmit={(getCard) => {
      reportPlaceOrderPress(PAYMENT_TYPE_CHECKOUT);
      placeOrder(getCard);
    }}
    disabled={!canPlaceOrder}
    processing={isPlacing}
  />
);

const styles = StyleSheet.create({ form: { gap: 12, paddingVertical: 8 } });
