import { View, type ViewStyle } from 'react-native';

import { palette } from '../theme/palette';
import { Touchable } from '../touch/Touchable';

interface ToggleProps {
  label: string;
  currentState?: boolean;
  onPress?: () => void;
}

export const Toggle = ({ label, currentState = false, onPress }: ToggleProps) => (
  <Touchable
    label={label}
    accessibilityRole="switch"
    accessibilityState={{ checked: currentState }}
    aria-checked={currentState}
    onPress={onPress}
    hitSlop={13}
    style={track}
  >
    <View style={[knob, currentState ? on : off]} />
  </Touchable>
);

const track: ViewStyle = {
  width: 35,
  height: 19,
  justifyContent: 'center',
  padding: 2,
  borderWidth: 1,
  borderRadius: 9,
  borderColor: 'black',
};
const knob: ViewStyle = { width: 19, height: 13, borderRadius: 9 };
const on: ViewStyle = { alignSelf: 'flex-end', backgroundColor: palette.black };
const off: ViewStyle = { alignSelf: 'flex-start', borderWidth: 1, borderColor: 'black' };
