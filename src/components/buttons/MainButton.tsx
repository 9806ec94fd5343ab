import type { StyleProp, ViewStyle } from 'react-native';

import { Icon, type IconName } from '../icon/Icon';
import { ButtonLoaderAnimation, Loader } from '../loaders/Loader';
import { VelmoraText } from '../text/VelmoraText';
import { palette } from '../theme/palette';
import { Touchable } from '../touch/Touchable';

interface MainButtonProps {
  label: string;
  /** For screen readers, if the label needs more context. */
  accessibilityLabel?: string;
  icon?: IconName;
  /** For cards and banners. */
  isSmall?: boolean;
  onPress?: () => void;
  disabled?: boolean;
  /** Shows a loader instead of the label. Doesn’t block presses: set `disabled` as well. */
  processing?: boolean;
  showLotieLoader?: boolean;
  labelColor?: string;
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** The primary button of a screen or sheet. */
export function MainButton({
  label,
  accessibilityLabel = label,
  icon,
  isSmall = false,
  onPress,
  disabled,
  processing = false,
  showLotieLoader = false,
  labelColor = palette.white,
  backgroundColor = palette.black,
  style,
}: MainButtonProps) {
  const BusyIndicator = showLotieLoader ? ButtonLoaderAnimation : SmallLoader;
  return (
    <Touchable
      label={accessibilityLabel}
      onPress={onPress}
      disabled={disabled}
      accessibilityState={{ disabled, busy: processing }}
      style={[box, isSmall && smallBox, { backgroundColor }, style]}
    >
      {processing ? (
        <BusyIndicator color={labelColor} />
      ) : (
        <>
          <VelmoraText
            variant={isSmall ? 'xxsmall' : 'small'}
            mediumText
            center
            color={labelColor}
            style={{ flexShrink: 1 }}
          >
            {label}
          </VelmoraText>
          {icon && <Icon name={icon} size={18} color={labelColor} />}
        </>
      )}
    </Touchable>
  );
}

const SmallLoader = ({ color }: { color: string }) => <Loader size="sm" color={color} />;

const box: ViewStyle = {
  height: 55,
  flexDirection: 'row',
  gap: 8,
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: 5,
};

const smallBox: ViewStyle = { height: 44, paddingHorizontal: 16, borderRadius: 4 };
