import { StyleSheet, View } from 'react-native';

import { Loader, palette, Touchable, VelmoraText } from '#/components';
import { Moving } from '#/platform/motion';

interface AnimatedButtonProps {
  label: string;
  onPress: () => void;
  /** Shows a loader and takes no presses. */
  addFreeGiftLoader?: boolean;
  /** The border glows again and again. */
  enableAnimation?: boolean;
}

export function AnimatedButton(props: AnimatedButtonProps) {
  const { label, onPress, addFreeGiftLoader = false, enableAnimation = false } = props;
  return (
    <Touchable
      label={label}
      onPress={onPress}
      disabled={addFreeGiftLoader}
      accessibilityState={{ busy: addFreeGiftLoader, disabled: addFreeGiftLoader }}
      style={[styles.button, enableAnimation && styles.glowing]}
    >
      {enableAnimation && (
        <Moving from={{ opacity: 0 }} duration={1000} repeat="forwards" style={styles.glow}>
          <View style={styles.glowBorder} />
        </Moving>
      )}
      {addFreeGiftLoader ? (
        <Loader size="sm" color={palette.black_4} />
      ) : (
        <VelmoraText variant="xxs13" mediumText center color={palette.black_4}>
          {label}
        </VelmoraText>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    flex: 1,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    borderWidth: 1,
    borderColor: palette.black,
  },
  glowing: { borderWidth: 2, borderColor: '#E4EFED' },
  glow: { position: 'absolute', top: -2, bottom: -2, start: -2, end: -2 },
  glowBorder: { flex: 1, borderWidth: 2, borderRadius: 4, borderColor: '#4FC0A8' },
});
