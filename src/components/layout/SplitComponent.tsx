import { Children, type ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

interface SplitComponentProps {
  children: [ReactNode, ReactNode];
  /** Flex weight of the first child. A weight of 0 keeps the size of the content. */
  leftWeight?: number;
  rightWeight?: number;
  direction?: ViewStyle['flexDirection'];
  extraStyle?: StyleProp<ViewStyle>;
}

/** Shares the space between two children by weight. */
export function SplitComponent({
  children,
  leftWeight = 1,
  rightWeight = 1,
  direction = 'row',
  extraStyle,
}: SplitComponentProps) {
  const [first, second] = Children.toArray(children);
  return (
    <View style={[{ flexDirection: direction }, extraStyle]}>
      <View style={getPaneStyle(leftWeight)}>{first}</View>
      <View style={getPaneStyle(rightWeight)}>{second}</View>
    </View>
  );
}

const getPaneStyle = (weight: number) => (weight ? { flex: weight } : undefined);
