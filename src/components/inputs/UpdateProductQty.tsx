import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { labelFor } from '#/core/format';

import { Icon } from '../icon/Icon';
import { useAccessibilityAnnouncement } from '../feedback/useAccessibilityAnnouncement';
import { useCommonStrings } from '../text/useCommonStrings';
import { VelmoraText } from '../text/VelmoraText';
import { Touchable } from '../touch/Touchable';

interface UpdateProductQtyProps {
  counter: number;
  /** The product name, for screen readers. Omit it if the screen shows a single product. */
  product?: string | null;
  onPlusPress: () => void;
  onMinusPress: () => void;
  /** Allows a quantity of 0. */
  canReduceToZero?: boolean;
  /** Renders an empty box of the same size. */
  outOfStock?: boolean;
  disabled?: boolean;
  extraMainViewStyle?: StyleProp<ViewStyle>;
  counterExtraTextstyle?: StyleProp<TextStyle>;
}

/** A quantity with buttons to change it. The parent stores the quantity and enforces its limits. */
export function UpdateProductQty({
  counter,
  product,
  onPlusPress,
  onMinusPress,
  canReduceToZero = false,
  outOfStock = false,
  disabled = false,
  extraMainViewStyle,
  counterExtraTextstyle,
}: UpdateProductQtyProps) {
  const strings = useCommonStrings();
  if (outOfStock) return <View style={[styles.box, styles.empty, extraMainViewStyle]} />;

  const isAtMinimum = counter === 1 && !canReduceToZero;
  return (
    <View style={[styles.box, disabled && styles.disabled, extraMainViewStyle]}>
      <Touchable
        label={labelFor(strings.decreaseQuantity, product)}
        disabled={disabled || isAtMinimum}
        onPress={onMinusPress}
        style={styles.button}
      >
        <Icon name="minus" size={18} color={isAtMinimum ? '#C2C2C2' : undefined} />
      </Touchable>
      <Counter key={product} count={counter} style={counterExtraTextstyle} />
      <Touchable
        label={labelFor(strings.increaseQuantity, product)}
        disabled={disabled}
        onPress={onPlusPress}
        style={styles.button}
      >
        <Icon name="plus" size={18} />
      </Touchable>
    </View>
  );
}

function Counter({ count, style }: { count: number; style: StyleProp<TextStyle> }) {
  useAccessibilityAnnouncement(String(count));
  return (
    <VelmoraText variant="T16" center style={[styles.count, style]}>
      {count}
    </VelmoraText>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 45,
    borderWidth: 1,
    borderColor: '#e7e7e7',
    borderRadius: 5,
  },
  empty: { borderWidth: 0 },
  disabled: { opacity: 0.3 },
  button: { width: '30%', height: '100%', alignItems: 'center', justifyContent: 'center' },
  count: { width: '40%' },
});
