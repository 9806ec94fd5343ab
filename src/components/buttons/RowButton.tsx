import { StyleSheet, View } from 'react-native';

import { AnimatedView } from '#/platform/motion';

import { LoaderAnimation } from '../loaders/LoaderAnimation';
import { VelmoraText } from '../text/VelmoraText';
import { palette } from '../theme/palette';
import { Touchable } from '../touch/Touchable';

interface RowButtonProps {
  label: string;
  /** What those who hear the screen are told, where the label alone says too little. */
  accessibilityLabel?: string;
  isDark?: boolean;
  isBusy?: boolean;
  /** Where the loader stands while it is busy: ahead of the label, or in its place. */
  loader?: 'ahead' | 'instead';
  /** The border glows again and again. */
  isPulsing?: boolean;
  onPress: () => void;
}

/** An outlined button that takes the room which is left in its row. */
export function RowButton(props: RowButtonProps) {
  const {
    label,
    accessibilityLabel = label,
    isDark,
    isBusy,
    loader = 'ahead',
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
        <LoaderAnimation width={20} color={loader === 'ahead' ? palette.red_2 : palette.black} />
      )}
      {(!isBusy || loader === 'ahead') && (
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
