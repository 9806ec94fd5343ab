import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { localisation } from '#/platform/localisation';

const direction = { dir: localisation.isRightToLeft ? 'rtl' : 'ltr' } as ViewProps;

export const Direction = ({ children }: { children: ReactNode }) => (
  <View {...direction} style={styles.fill}>
    {children}
  </View>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
