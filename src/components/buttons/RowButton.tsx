import { StyleSheet, View } from 'react-native';

import { AnimatedView } from '#/platform/motion';

import { LoaderAnimation } from '../loaders/LoaderAnimation';
import { VelmoraText } from '../text/VelmoraText';
import { palette } from '../theme/palette';
import { Touchable } from '../touch/Touchable';

interface RowButtonProps {
  label: string;
  /** For screen readers, if the label needs more context. */
  accessibilityLabel?: string;
  isDark?: boolean;
  isBusy?: boolean;
  /** Whether the loader is shown before the label or instead of it. */
  loader?: 'before' | 'instead';
  /** Pulses the border to draw attention. */
  isPulsing?: boolean;
  onPress: () => void;
}

/** An outlined button that fills the remaining width of its row. */
export function RowButton(props: RowButtonProps) {
  const {
    label,
    accessibilityLabel = label,
    isDark,
    isBusy,
    loader = 'before',
    isPulsing,
    onPress,
  } = props;
  return (
    <Touchable
      label={accessibilityLabel}
      accessibilityState={{ busy: isBusy }}
      onPress={onPress}
      style={[styles.button, isDark && styles.dark, isPulsing && styles.glowing]}
    >
      {isPulsing && <Glow />}
      {isBusy && (
        <LoaderAnimation width={20} color={loader === 'before' ? palette.red_2 : palette.black} />
      )}
      {(!isBusy || loader === 'before') && (
        <VelmoraText
          variant="xxs13"
          mediumText
          center
          color={isDark ? palette.white : palette.black}
          style={styles.label}
        >
          {label}
        </VelmoraText>
      )}
    </Touchable>
  );
}

const Glow = () => (
  <AnimatedView from={{ opacity: 0 }} duration={1000} repeat="forwards" style={styles.glow}>
    <View style={styles.glowBorder} />
  </AnimatedView>
);

const styles = StyleSheet.create({
  button: {
    flex: 1,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: palette.black,
  },
  dark: { backgroundColor: palette.black },
  glowing: { borderWidth: 2, borderColor: '#E4EFED' },
  glow: { position: 'absolute', top: -2, bottom: -2, start: -2, end: -2 },
  glowBorder: { flex: 1, borderWidth: 2, borderRadius: 4, borderColor: '#4FC0A8' },
  label: { flexShrink: 1 },
});
