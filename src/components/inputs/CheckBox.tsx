import type { ViewStyle } from 'react-native';

import { VelmoraText } from '../text/VelmoraText';
import type { TextVariant } from '../text/variants';
import { palette } from '../theme/palette';
import { Touchable } from '../touch/Touchable';

interface CheckBoxProps {
  label: string;
  status?: boolean;
  handleCheck?: () => void;
  disabled?: boolean;
  type?: 'general' | 'address';
}

export function CheckBox(props: CheckBoxProps) {
  const { label, status = false, handleCheck, disabled = false, type = 'general' } = props;
  const { box, checkedBox, tickSize, alwaysShowsTick } = variants[type];
  return (
    <Touchable
      label={label}
      accessibilityRole="checkbox"
      accessibilityState={{ checked: status, disabled }}
      aria-checked={status}
      onPress={handleCheck}
      disabled={disabled}
      activeOpacity={0.8}
      hitSlop={13}
      style={[base, box, status && checkedBox]}
    >
      {(status || alwaysShowsTick) && (
        <VelmoraText variant={tickSize} color={palette.white}>
          ✓
        </VelmoraText>
      )}
    </Touchable>
  );
}

interface CheckBoxStyle {
  box: ViewStyle;
  checkedBox: ViewStyle;
  tickSize: TextVariant;
  alwaysShowsTick?: boolean;
}

/** Windows contrast themes would hide that the box is grey, so that its tick looks selected. */
const keptColors = { forcedColorAdjust: 'none' } as ViewStyle;

const base: ViewStyle = {
  alignSelf: 'center',
  alignItems: 'center',
  justifyContent: 'center',
  borderWidth: 2,
  borderRadius: 4,
};

const variants: Record<'general' | 'address', CheckBoxStyle> = {
  general: {
    box: { width: 24, height: 24, borderColor: '#000' },
    checkedBox: { backgroundColor: '#000' },
    tickSize: 'small',
  },
  address: {
    box: {
      width: 18,
      height: 18,
      borderColor: '#D5D5D5',
      backgroundColor: '#D5D5D5',
      ...keptColors,
    },
    checkedBox: { borderColor: palette.black, backgroundColor: palette.black },
    tickSize: 'T10',
    alwaysShowsTick: true,
  },
};
