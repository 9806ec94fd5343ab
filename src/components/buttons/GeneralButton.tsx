import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { VelmoraText } from '../text/VelmoraText';
import { Touchable, type TouchableProps } from '../touch/Touchable';

interface GeneralButtonProps {
  label: string;
  onPress?: () => void;
  labelStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  /** Further props of `Touchable`, such as `disabled`. */
  restProps?: Partial<TouchableProps>;
}

/** A compact outlined button for option cards. */
export const GeneralButton = (props: GeneralButtonProps) => (
  <Touchable
    label={props.label}
    hitSlop={9}
    {...props.restProps}
    onPress={props.onPress}
    style={[box, props.style]}
  >
    <VelmoraText variant="T13" mediumText style={props.labelStyle}>
      {props.label}
    </VelmoraText>
  </Touchable>
);

const box: ViewStyle = {
  alignSelf: 'baseline',
  paddingVertical: 4,
  paddingHorizontal: 8,
  borderWidth: 1,
  borderRadius: 4,
  borderColor: 'black',
};
