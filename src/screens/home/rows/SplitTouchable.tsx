import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '#/components';
import { LeftToRight } from '#/platform/leftToRight';

interface SplitTouchableProps extends Omit<ComponentProps<typeof Touchable>, 'onPress'> {
  /** The relative widths of its parts. Undefined if it isn’t split. */
  widths?: [number, number];
  onPress: (part?: 1 | 2) => void;
}

/** Each part is a button of its own, because screen readers and keyboards don’t press a position. */
export function SplitTouchable({ widths, onPress, children, ...touchable }: SplitTouchableProps) {
  if (!widths) {
    return (
      <Touchable {...touchable} onPress={() => onPress()}>
        {children}
      </Touchable>
    );
  }
  return (
    <View style={touchable.style}>
      <View aria-hidden>{children}</View>
      <LeftToRight style={[StyleSheet.absoluteFill, styles.parts]}>
        {([1, 2] as const).map((part) => (
          <Touchable
            key={part}
            label={`${touchable.label} ${part} / 2`}
            onPress={() => onPress(part)}
            style={{ flex: widths[part - 1] }}
          />
        ))}
      </LeftToRight>
    </View>
  );
}

const styles = StyleSheet.create({ parts: { flexDirection: 'row' } });
