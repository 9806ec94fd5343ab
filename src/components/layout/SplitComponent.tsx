import { Children, type ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

interface SplitComponentProps {
  children: [ReactNode, ReactNode];
  /** Of the first pane, which is the upper one of a column. A weight of 0 takes its content's size. */
  leftWeight?: number;
  rightWeight?: number;
  direction?: ViewStyle['flexDirection'];
  extraStyle?: StyleProp<ViewStyle>;
}

/** Two panes that share the space by weight. */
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
      <View style={pane(leftWeight)}>{first}</View>
      <View style={pane(rightWeight)}>{second}</View>
    </View>
  );
}

const pane = (weight: number) => (weight ? { flex: weight } : undefined);
