import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { LoaderAnimation } from '../loaders/LoaderAnimation';
import type { TextVariant } from '../text/variants';
import { VelmoraText } from '../text/VelmoraText';
import { palette } from '../theme/palette';
import { Touchable } from '../touch/Touchable';

interface SmallButtonProps {
  label: string;
  /** For screen readers, if the label needs more context. */
  accessibilityLabel?: string;
  onPress?: () => void;
  type?: keyof typeof boxes;
  /** Shown before the label if `type` is "with-icon". */
  Icon?: ReactNode;
  /** Shows a loader instead of the content. Doesn’t block presses. */
  addTocartLoader?: boolean;
  variant?: TextVariant;
  labelColor?: string;
  labelStyle?: StyleProp<TextStyle>;
  extraStyle?: StyleProp<ViewStyle>;
}

/** A compact outlined button for rows and cards. */
export function SmallButton({
  label,
  accessibilityLabel = label,
  onPress,
  type = 'general',
  Icon,
  addTocartLoader = false,
  variant = 'xxsmall',
  labelColor = palette.black_3,
  labelStyle,
  extraStyle,
}: SmallButtonProps) {
  const isDarkLoader = type === 'with-loader' && addTocartLoader;
  return (
    <Touchable
      label={accessibilityLabel}
      onPress={onPress}
      activeOpacity={0.8}
      hitSlop={7}
      accessibilityState={{ busy: addTocartLoader }}
      style={[boxes[type], extraStyle, isDarkLoader && { backgroundColor: palette.black }]}
    >
      {addTocartLoader ? (
        <LoaderAnimation width={20} color={isDarkLoader ? palette.white : palette.black} />
      ) : (
        <>
          {type === 'with-icon' && Icon}
          <VelmoraText variant={variant} color={labelColor} style={labelStyle}>
            {label}
          </VelmoraText>
        </>
      )}
    </Touchable>
  );
}

const general: ViewStyle = {
  paddingVertical: 6.5,
  paddingHorizontal: 13.5,
  borderWidth: 1,
  borderRadius: 4,
  borderColor: palette.grey_7,
};
const centered: ViewStyle = { alignItems: 'center', justifyContent: 'center' };

const boxes = {
  general,
  'with-icon': { ...general, ...centered, flexDirection: 'row', gap: 4 },
  'with-loader': {
    ...centered,
    width: 100,
    height: 30,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: 'black',
  },
} satisfies Record<string, ViewStyle>;
