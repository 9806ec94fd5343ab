import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { LoaderAnimation } from '../loaders/LoaderAnimation';
import type { TextVariant } from '../text/variants';
import { VelmoraText } from '../text/VelmoraText';
import { palette } from '../theme/palette';
import { Touchable } from '../touch/Touchable';

interface SmallButtonProps {
  label: string;
  /** What those who hear the screen are told, where the label alone says too little. */
  accessibilityLabel?: string;
  onPress?: () => void;
  type?: keyof typeof boxes;
  /** Before the label of a button "with-icon". */
  Icon?: ReactNode;
  /** Shows a loader in place of the whole content; presses still arrive. */
  addTocartLoader?: boolean;
  variant?: TextVariant;
  labelColor?: string;
  labelStyle?: StyleProp<TextStyle>;
  extraStyle?: StyleProp<ViewStyle>;
}

/** For rows and cards. */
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
  const busyOnBlack = type === 'with-loader' && addTocartLoader;
  return (
    <Touchable
      label={accessibilityLabel}
      onPress={onPress}
      activeOpacity={0.8}
      hitSlop={7}
      accessibilityState={{ busy: addTocartLoader }}
      style={[boxes[type], extraStyle, busyOnBlack && { backgroundColor: palette.black }]}
    >
      {addTocartLoader ? (
        <LoaderAnimation width={20} color={busyOnBlack ? palette.white : palette.black} />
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
const centred: ViewStyle = { alignItems: 'center', justifyContent: 'center' };

const boxes = {
  general,
  'with-icon': { ...general, ...centred, flexDirection: 'row', gap: 4 },
  'with-loader': {
    ...centred,
    width: 100,
    height: 30,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: 'black',
  },
} satisfies Record<string, ViewStyle>;
