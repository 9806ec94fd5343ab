import { StyleSheet, View } from 'react-native';

import { palette } from '#/components';
import { useAppSelector } from '#/core/store';
import { PaySteps } from '#/screens/product/payLater/PaySteps';

import type { PaymentPanelProps } from '../pay';
import { usePayLaterProvider } from './usePayLaterProvider';

/** Explains paying in instalments, up to the provider’s limit. */
export function PayLaterSteps({ code }: Pick<PaymentPanelProps, 'code'>) {
  const provider = usePayLaterProvider(code);
  const total = useAppSelector((state) => state.cart.cartData.grandTotal ?? 0);
  const { steps = [], color = palette.grey_7, maxLimit = Infinity } = provider;
  if (steps.length === 0 || total > maxLimit) return null;
  return (
    <View style={[styles.box, { borderColor: color }]}>
      <PaySteps {...provider} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { marginVertical: 8, padding: 12, borderWidth: 1, borderRadius: 6 },
});
