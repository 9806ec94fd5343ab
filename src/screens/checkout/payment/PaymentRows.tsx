import { StyleSheet, View } from 'react-native';

import { Icon, palette, Seperator, Touchable, useLanguage, VelmoraText } from '#/components';
import type { PaymentMethodRecord } from '#/core/records/cart';

import type { Checkout } from '../checkout';
import { notYet } from '../notYet';
import { useCheckoutTexts } from '../texts';
import { methodOf } from './methods';

/** The ways to pay. Nothing is asked where nothing is left to pay. */
export function PaymentRows(checkout: Checkout) {
  const texts = useCheckoutTexts();
  const { methods, isFree, chosen, choose } = checkout;
  if (isFree || methods.length === 0) return null;
  return (
    <View style={styles.block}>
      <VelmoraText variant="small" mediumText accessibilityRole="header">
        {texts.noPaymentMethodSelect}
      </VelmoraText>
      {methods.map((record, index) => {
        const isChosen = record === chosen;
        const Panel = methodOf(record)?.Panel;
        return (
          <View key={record.code}>
            <Row record={record} isChosen={isChosen} onPress={() => choose(record)} />
            {isChosen && Panel && <Panel {...checkout} />}
            {index < methods.length - 1 && <Seperator />}
          </View>
        );
      })}
    </View>
  );
}

interface RowProps {
  record: PaymentMethodRecord;
  isChosen: boolean;
  onPress: () => void;
}

function Row({ record, isChosen, onPress }: RowProps) {
  const language = useLanguage();
  const { icon = 'card', Detail, pay } = methodOf(record) ?? {};
  const title = record.title?.[language] ?? '';
  return (
    <Touchable
      label={title}
      accessibilityRole="radio"
      accessibilityState={{ checked: isChosen, disabled: !pay }}
      disabled={!pay}
      onPress={onPress}
      style={[styles.row, !pay && styles.closed]}
    >
      <View style={[styles.radio, isChosen && styles.chosen]}>
        {isChosen && <View style={styles.mark} />}
      </View>
      <Icon name={icon} size={24} />
      <View style={styles.words}>
        <VelmoraText variant="T14">{title}</VelmoraText>
        {Detail && <Detail code={record.code ?? ''} />}
        {!pay && (
          <VelmoraText variant="T12" color={palette.grey_7}>
            {notYet[language]}
          </VelmoraText>
        )}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  block: { gap: 6, padding: 16, backgroundColor: palette.white },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, paddingVertical: 8 },
  closed: { opacity: 0.5 },
  radio: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 10,
    borderColor: palette.grey_4,
  },
  chosen: { borderColor: palette.green_4 },
  mark: { width: 10, height: 10, borderRadius: 5, backgroundColor: palette.green_4 },
  words: { flex: 1, gap: 2 },
});
