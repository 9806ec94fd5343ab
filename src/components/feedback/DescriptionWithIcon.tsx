import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

import { VelmoraText } from '../text/VelmoraText';

interface DescriptionWithIconProps {
  icon?: ReactNode;
  descriptionText?: string;
  mainStyle?: StyleProp<ViewStyle>;
  iconContainerStyle?: StyleProp<ViewStyle>;
  descriptionStyle?: StyleProp<TextStyle>;
}

export const DescriptionWithIcon = ({
  icon = <></>,
  descriptionText,
  mainStyle,
  iconContainerStyle,
  descriptionStyle,
}: DescriptionWithIconProps) => (
  <View style={[{ flexDirection: 'row', alignItems: 'center' }, mainStyle]}>
    {icon ? <View style={[{ marginEnd: 6 }, iconContainerStyle]}>{icon}</View> : null}
    <VelmoraText variant="T11" italic flex style={descriptionStyle}>
      {descriptionText}
    </VelmoraText>
  </View>
);
