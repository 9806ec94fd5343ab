import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { palette } from '#/components';

/** Fixed footer below the scrolling content. */
export const BottomArea = ({ children }: { children: ReactNode }) => (
  <View style={styles.area}>{children}</View>
);

const styles = StyleSheet.create({
  area: {
    paddingVertical: 12,
    paddingHorizontal: 16,
    backgroundColor: palette.white,
    boxShadow: '0 -2px 6px rgba(0, 0, 0, 0.08)',
  },
});
