import { StyleSheet, View } from 'react-native';

import { palette, Seperator, RemoteIcon, Touchable, useLanguage, VelmoraText } from '#/components';
import { PAYMENT_TYPE_FREE } from '#/core/constants/payments';
import type { PaymentMethodRecord } from '#/core/records/cart';
import { Image } from '#/platform/image';

import type { Checkout } from '../useCheckout';
import { useCheckoutTexts } from '../texts';
import { AcceptedCards } from './AcceptedCards';
import { usePaymentIcons } from './usePaymentIcons';
import { getPaymentMethod } from './methods';
import { RadioIcon } from './RadioIcon';

/** The available payment methods. Hidden if there’s nothing left to pay. */
export function PaymentMethodList({ payment, order }: Checkout) {
  const texts = useCheckoutTexts();
  const { methods, selectedMethod, selectMethod } = payment;
  const { canPlaceOrder, isPlacing, placeOrder, registerForm } = order;
  const panelProps = { canPlaceOrder, isPlacing, placeOrder, registerForm };
  if (methods.length === 0 || selectedMethod?.code === PAYMENT_TYPE_FREE) return null;
  return (
    <View style={styles.block}>
      {/* Has no background: on Android, the label of a visible view replaces the texts inside it. */}
      <View
        accessibilityRole="radiogroup"
        accessibilityLabel={texts.noPaymentMethodSelect}
        style={styles.methods}
      >
        <VelmoraText variant="small" mediumText accessibilityRole="header">
          {texts.noPaymentMethodSelect}
        </VelmoraText>
        {methods.map((record, index) => {
          const isSelected = record === selectedMethod;
          const Panel = getPaymentMethod(record)?.Panel;
          return (
            <View key={record.code}>
              <Row record={record} isSelected={isSelected} onPress={() => selectMethod(record)} />
              {isSelected && Panel && <Panel code={record.code ?? ''} {...panelProps} />}
              {index < methods.length - 1 && <Seperator />}
            </View>
          );
        })}
        <AcceptedCards methods={methods} />
      </View>
    </View>
  );
}

interface RowProps {
  record: PaymentMethodRecord;
  isSelected: boolean;
  onPress: () => void;
}

function Row({ record, isSelected, onPress }: RowProps) {
  const language = useLanguage();
  const { icon = 'card', Detail } = getPaymentMethod(record) ?? {};
  const title = record.title?.[language] ?? '';
  const { before, after } = usePaymentIcons(record.code ?? '');
  return (
    <Touchable
      accessibilityRole="radio"
      accessibilityState={{ checked: isSelected }}
      onPress={onPress}
      style={styles.row}
    >
      <RadioIcon isSelected={isSelected} />
      <RemoteIcon icon={icon} iconUrl={before} size={24} />
      <View style={styles.text}>
        <View style={styles.title}>
          <VelmoraText variant="T14" style={styles.name}>
            {title}
          </VelmoraText>
          {after ? <Image source={after} fit="contain" style={styles.mark} /> : null}
        </View>
        {Detail && <Detail code={record.code ?? ''} />}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  block: { padding: 16, backgroundColor: palette.white },
  methods: { gap: 6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, paddingVertical: 8 },
  text: { flex: 1, gap: 2 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1 },
  mark: { width: 35, height: 21 },
});
