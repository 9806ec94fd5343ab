import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

interface CardProps extends Pick<
  ViewStyle,
  | 'backgroundColor'
  | 'borderColor'
  | 'borderRadius'
  | 'flexDirection'
  | 'paddingHorizontal'
  | 'paddingVertical'
  | 'marginHorizontal'
  | 'marginVertical'
> {
  children?: ReactNode;
  shadow?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function Card({ children, shadow = true, style, ...box }: CardProps) {
  return <View style={[base, box, style, shadow && cardShadow]}>{children}</View>;
}

const base: ViewStyle = {
  borderWidth: 1,
  borderColor: '#ddd',
  borderRadius: 4,
  backgroundColor: '#fff',
};

const cardShadow: ViewStyle = {
  shadowColor: '#000',
  shadowOffset: { width: 0, height: 2 },
  shadowOpacity: 0.1,
  shadowRadius: 5,
  elevation: 3,
};
