import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { palette } from '#/components';

/** Stays below what scrolls. */
export function BottomArea({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  return <View style={[styles.area, { paddingBottom: 12 + bottom }]}>{children}</View>;
}

const styles = StyleSheet.create({
  area: {
    paddingTop: 12,
    paddingHorizontal: 16,
    backgroundColor: palette.white,
    boxShadow: '0 -2px 6px rgba(0, 0, 0, 0.08)',
  },
});
