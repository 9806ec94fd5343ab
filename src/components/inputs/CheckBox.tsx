import type { ViewStyle } from 'react-native';

import { VelmoraText } from '../text/VelmoraText';
import type { TextVariant } from '../text/variants';
import { palette } from '../theme/palette';
import { Touchable } from '../touch/Touchable';

interface CheckBoxProps {
  /** What is being ticked. */
  label: string;
  status?: boolean;
  handleCheck?: () => void;
  disabled?: boolean;
  type?: 'general' | 'address';
}

export function CheckBox(props: CheckBoxProps) {
  const { label, status = false, handleCheck, disabled = false, type = 'general' } = props;
  const { box, ticked, mark, alwaysMarked } = looks[type];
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
      style={[base, box, status && ticked]}
    >
      {(status || alwaysMarked) && (
        <VelmoraText variant={mark} color={palette.white}>
          ✓
        </VelmoraText>
      )}
    </Touchable>
  );
}

interface Look {
  box: ViewStyle;
  ticked: ViewStyle;
  mark: TextVariant;
  alwaysMarked?: boolean;
}

const base: ViewStyle = {
  alignSelf: 'center',
  alignItems: 'center',
  justifyContent: 'center',
  borderWidth: 2,
  borderRadius: 4,
};

const looks: Record<'general' | 'address', Look> = {
  general: {
    box: { width: 24, height: 24, borderColor: '#000' },
    ticked: { backgroundColor: '#000' },
    mark: 'small',
  },
  address: {
    box: { width: 18, height: 18, borderColor: '#D5D5D5', backgroundColor: '#D5D5D5' },
    ticked: { borderColor: palette.black, backgroundColor: palette.black },
    mark: 'T10',
    alwaysMarked: true,
  },
};
