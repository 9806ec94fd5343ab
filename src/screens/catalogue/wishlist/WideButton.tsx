import { StyleSheet } from 'react-native';

import { Loader, palette, Touchable, VelmoraText } from '#/components';

interface WideButtonProps {
  label: string;
  /** What those who hear the screen are told, where the label alone says too little. */
  accessibilityLabel?: string;
  isDark?: boolean;
  /** Shown by a loader ahead of the label. */
  isBusy: boolean;
  onPress: () => void;
}

/** Takes the room that is left in its row. */
export const WideButton = (props: WideButtonProps) => {
  const { label, accessibilityLabel = label, isDark = false, isBusy, onPress } = props;
  return (
    <Touchable
      label={accessibilityLabel}
      accessibilityState={{ busy: isBusy }}
      onPress={onPress}
      style={[styles.button, isDark && styles.dark]}
    >
      {isBusy && <Loader size="sm" color={palette.red_2} />}
      <VelmoraText
        variant="T12"
        mediumText
        center
        color={isDark ? palette.white : palette.black}
        style={styles.label}
      >
        {label}
      </VelmoraText>
    </Touchable>
  );
};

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
  label: { flexShrink: 1 },
});
