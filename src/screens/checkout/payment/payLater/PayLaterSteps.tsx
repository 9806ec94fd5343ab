import { StyleSheet, View } from 'react-native';

import { palette } from '#/components';
import { PaySteps } from '#/screens/product/payLater/PaySteps';

import type { Checkout } from '../../checkout';
import { usePayLaterProvider } from './provider';

/** Explains paying in instalments, up to the provider’s limit. */
export function PayLaterSteps({ toPay, selectedMethod }: Checkout) {
  const provider = usePayLaterProvider(selectedMethod?.code ?? undefined);
  const { steps = [], color = palette.grey_7, maxLimit = Infinity } = provider;
  if (steps.length === 0 || toPay > maxLimit) return null;
  return (
    <View style={[styles.box, { borderColor: color }]}>
      <PaySteps {...provider} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { marginVertical: 8, padding: 12, borderWidth: 1, borderRadius: 6 },
});
