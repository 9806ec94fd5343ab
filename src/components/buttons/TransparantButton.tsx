import type { StyleProp, ViewStyle } from 'react-native';

import { Loader } from '../loaders/Loader';
import { LoaderAnimation } from '../loaders/LoaderAnimation';
import { VelmoraText } from '../text/VelmoraText';
import { palette } from '../theme/palette';
import { Touchable } from '../touch/Touchable';

interface TransparantButtonProps {
  buttonLabel: string;
  onPress?: () => void;
  disabled?: boolean;
  /** Shows a loader before the label and blocks presses. */
  loader?: boolean;
  /** Shows a loader instead of the label. Doesn’t block presses. */
  processing?: boolean;
  extraStyle?: StyleProp<ViewStyle>;
}

/** The secondary button next to a `MainButton`. */
export function TransparantButton({
  buttonLabel,
  onPress,
  disabled = false,
  loader = false,
  processing = false,
  extraStyle,
}: TransparantButtonProps) {
  return (
    <Touchable
      label={buttonLabel}
      onPress={onPress}
      disabled={loader || disabled}
      accessibilityState={{ disabled, busy: loader || processing }}
      style={[box, extraStyle, disabled && { borderColor: palette.grey_2 }]}
    >
      {loader && <LoaderAnimation width={25} style={{ marginEnd: 8 }} />}
      {processing ? (
        <Loader />
      ) : (
        <VelmoraText
          variant="xxsmall"
          lineHeight="L20"
          center
          color={disabled ? palette.grey_2 : palette.black_3}
          style={{ flexShrink: 1 }}
        >
          {buttonLabel}
        </VelmoraText>
      )}
    </Touchable>
  );
}

const box: ViewStyle = {
  height: 55,
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'center',
  marginBottom: 10,
  paddingHorizontal: 6,
  borderWidth: 1,
  borderRadius: 4,
  borderColor: palette.grey_7,
  backgroundColor: palette.white,
};
