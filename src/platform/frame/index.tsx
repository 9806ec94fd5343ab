import type { ReactNode } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';
import { KeyboardProvider } from 'react-native-keyboard-controller';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

export interface FrameSize {
  width: number;
  height: number;
}

/**
 * What the app fills, followed as it changes. It is more than the window of older Androids, which
 * leaves out the strip under the phone's own buttons.
 */
export function useFrameSize(): FrameSize {
  const { width, height } = useSafeAreaFrame();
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
