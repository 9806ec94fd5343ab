import type { ReactNode } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';
import { KeyboardProvider } from 'react-native-keyboard-controller';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

import { handleScreenTouch } from '#/platform/overlay/systemScreens';

export interface FrameSize {
  width: number;
  height: number;
}

/** The size of the app. On older Android versions, the window size excludes the navigation bar. */
export function useFrameSize(): FrameSize {
  const { width, height } = useSafeAreaFrame();
  return { width, height };
}

export function getFrameSize(): FrameSize {
  const { width, height } = Dimensions.get('window');
  return { width, height };
}

/** The app’s root view. */
export const Frame = ({ children }: { children: ReactNode }) => (
  // Preloading would show the keyboard over the splash video on some iPhones.
  <KeyboardProvider preload={false}>
    <View onStartShouldSetResponderCapture={handleScreenTouch} style={styles.fill}>
      {children}
    </View>
  </KeyboardProvider>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
