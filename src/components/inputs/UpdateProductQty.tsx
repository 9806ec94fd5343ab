import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { labelFor } from '#/core/format';

import { Icon } from '../icon/Icon';
import { useAccessibilityAnnouncement } from '../feedback/useAccessibilityAnnouncement';
import { useCommonStrings } from '../text/useCommonStrings';
import { VelmoraText } from '../text/VelmoraText';
import { Touchable } from '../touch/Touchable';

interface UpdateProductQtyProps {
  counter: number;
  /** What there is more or less of; left out where the screen is about one product. */
  product?: string | null;
  onPlusPress: () => void;
  onMinusPress: () => void;
  /** Lets the shopper go down to none at all. */
  canReduceToZero?: boolean;
  /** Keeps the room and shows nothing in it. */
  outOfStock?: boolean;
  /** Pale, and takes no presses. */
  disabled?: boolean;
  extraMainViewStyle?: StyleProp<ViewStyle>;
  counterExtraTextstyle?: StyleProp<TextStyle>;
}

/** A quantity with a button on either side. Its owner holds the quantity and knows its limits. */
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
  const words = useCommonStrings();
  if (outOfStock) return <View style={[styles.box, styles.empty, extraMainViewStyle]} />;

  const isAtEnd = counter === 1 && !canReduceToZero;
  return (
    <View style={[styles.box, disabled && styles.disabled, extraMainViewStyle]}>
      <Touchable
        label={labelFor(words.decreaseQuantity, product)}
        disabled={disabled || isAtEnd}
        onPress={onMinusPress}
        style={styles.button}
      >
        <Icon name="minus" size={18} color={isAtEnd ? '#C2C2C2' : undefined} />
      </Touchable>
      <Counter key={product} count={counter} style={counterExtraTextstyle} />
      <Touchable
        label={labelFor(words.increaseQuantity, product)}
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
