import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { screenReaderEnabled } from '#/platform/motion';

interface FloatingBarProps {
  children: ReactNode;
  /** False if there’s no space for it above the list. */
  canFloat?: boolean;
}

/**
 * Centres a bar that floats over a list. With a screen reader, which would only reach it after the last item,
 * it’s above the list.
 */
export function FloatingBar({ children, canFloat = true }: FloatingBarProps) {
  const isFloating = !screenReaderEnabled.useValue() && canFloat;
  return <View style={[styles.bar, isFloating && styles.floating]}>{children}</View>;
}

const styles = StyleSheet.create({
  bar: { alignItems: 'center' },
  floating: {
    position: 'absolute',
    bottom: 40,
    start: 0,
    end: 0,
    zIndex: 1,
    pointerEvents: 'box-none',
  },
});
