import type { ReactNode } from 'react';
import { Dimensions, StyleSheet, useWindowDimensions, View } from 'react-native';
import { KeyboardProvider } from 'react-native-keyboard-controller';

export interface FrameSize {
  width: number;
  height: number;
}

/** The window that the app fills, followed as it changes. */
export function useFrameSize(): FrameSize {
  const { width, height } = useWindowDimensions();
  return { width, height };
}

export function frameSize(): FrameSize {
  const { width, height } = Dimensions.get('window');
  return { width, height };
}

/** The outermost view. */
export const Frame = ({ children }: { children: ReactNode }) => (
  <KeyboardProvider>
    <View style={styles.fill}>{children}</View>
  </KeyboardProvider>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
