import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { Icon, Touchable, useWords, VelmoraText } from '#/components';

interface UpdateProductQtyProps {
  counter: number;
  onPlusPress: () => void;
  onMinusPress: () => void;
  /** Lets the shopper go down to none at all. */
  canReduceToZero?: boolean;
  /** Keeps the room and shows nothing in it. */
  outOfStock?: boolean;
  extraMainViewStyle?: StyleProp<ViewStyle>;
  counterExtraTextstyle?: StyleProp<TextStyle>;
}

/** A quantity with a button on either side. Its owner holds the quantity and knows its limits. */
export function UpdateProductQty({
  counter,
  onPlusPress,
  onMinusPress,
  canReduceToZero = false,
  outOfStock = false,
  extraMainViewStyle,
  counterExtraTextstyle,
}: UpdateProductQtyProps) {
  const words = useWords();
  if (outOfStock) return <View style={[styles.box, styles.empty, extraMainViewStyle]} />;

  const isAtEnd = counter === 1 && !canReduceToZero;
  return (
    <View style={[styles.box, extraMainViewStyle]}>
      <Touchable
        label={words.oneLess}
        disabled={isAtEnd}
        onPress={onMinusPress}
        style={styles.button}
      >
        <Icon name="minus" size={18} color={isAtEnd ? '#C2C2C2' : undefined} />
      </Touchable>
      <VelmoraText
        variant="T16"
        center
        accessibilityLiveRegion="polite"
        style={[styles.count, counterExtraTextstyle]}
      >
        {counter}
      </VelmoraText>
      <Touchable label={words.oneMore} onPress={onPlusPress} style={styles.button}>
        <Icon name="plus" size={18} />
      </Touchable>
    </View>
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
  button: { width: '30%', height: '100%', alignItems: 'center', justifyContent: 'center' },
  count: { width: '40%' },
});
