import { StyleSheet, View, type ViewProps } from 'react-native';

import { screenReaderEnabled } from '#/platform/motion';

interface FloatingBarProps extends Pick<ViewProps, 'children' | 'onLayout'> {
  /** False if it would cover too much of the list. */
  canFloat?: boolean;
  /** Distance from the bottom of the list. */
  bottom?: number;
}

/**
 * Centres a bar that floats over a list. Otherwise, it’s at the top of the list: also with a screen reader, which
 * would only reach a floating bar after the last item. Render it before the list.
 */
export function FloatingBar({ canFloat = true, bottom = 40, ...props }: FloatingBarProps) {
  const isFloating = !screenReaderEnabled.useValue() && canFloat;
  return <View {...props} style={[styles.bar, isFloating && [styles.floating, { bottom }]]} />;
}

const styles = StyleSheet.create({
  bar: { alignItems: 'center' },
  floating: {
    position: 'absolute',
    start: 0,
    end: 0,
    zIndex: 1,
    pointerEvents: 'box-none',
  },
});
