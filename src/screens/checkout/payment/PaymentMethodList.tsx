import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  palette,
  Seperator,
  RemoteIcon,
  Touchable,
  useLanguage,
  useScrollToField,
  VelmoraText,
} from '#/components';
import type { PaymentMethodRecord } from '#/core/records/cart';
import { Image } from '#/platform/image';

import type { Checkout } from '../checkout';
import { useCheckoutTexts } from '../texts';
import { AcceptedCards } from './AcceptedCards';
import { usePaymentIcons } from './usePaymentIcons';
import { getPaymentMethod } from './methods';
import { RadioIcon } from './RadioIcon';

/** The ways to pay. Nothing is asked where nothing is left to pay. */
export function PaymentMethodList(checkout: Checkout) {
  const texts = useCheckoutTexts();
  const { methods, isFree, chosen, choose } = checkout;
  const isAsked = !isFree && methods.length > 0;
  const rows = useShownAgain(checkout, isAsked);
  if (!isAsked) return null;
  return (
    <View
      ref={rows}
      accessibilityRole="radiogroup"
      accessibilityLabel={texts.noPaymentMethodSelect}
      style={styles.block}
    >
      <VelmoraText variant="small" mediumText accessibilityRole="header">
        {texts.noPaymentMethodSelect}
      </VelmoraText>
      {methods.map((record, index) => {
        const isChosen = record === chosen;
        const Panel = getPaymentMethod(record)?.Panel;
        return (
          <View key={record.code}>
            <Row record={record} isSelected={isChosen} onPress={() => choose(record)} />
            {isChosen && Panel && <Panel {...checkout} />}
            {index < methods.length - 1 && <Seperator />}
          </View>
        );
      })}
      <AcceptedCards methods={methods} />
    </View>
  );
}

/** Who comes back from a payment that failed looks for another way to pay: the rows come into view. */
function useShownAgain({ isRetry, isFocused }: Checkout, isThere: boolean) {
  const rows = useRef<View>(null);
  const isAwaited = useRef(isRetry);
  const show = useScrollToField();
  // The cart may be back while the page of the payment still lies above.
  const isInView = isFocused && isThere;
  const showOnce = useEffectEvent(() => {
    if (isAwaited.current) show(rows.current);
    isAwaited.current = false;
  });
  useEffect(() => {
    if (isInView) showOnce();
  }, [isInView]);
  return rows;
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
      <View style={styles.words}>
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
  block: { gap: 6, padding: 16, backgroundColor: palette.white },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, paddingVertical: 8 },
  words: { flex: 1, gap: 2 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1 },
  mark: { width: 35, height: 21 },
});
