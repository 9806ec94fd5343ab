import { type ReactNode, useSyncExternalStore } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { localisation } from '#/platform/localisation';

import type { FrameSize } from './index';

/** A browser window wider than any phone shows the app at the size of one. */
const widestPhone = 500;
const phone = { width: 390, height: 844 };
const corner = 28;

let size = measure();

export const frameSize = () => size;

export const useFrameSize = () => useSyncExternalStore(followWindow, frameSize);

/** The radius of the frame's corners, for overlays that cover it. */
export const frameCorner = () => (size.width < window.innerWidth ? corner : 0);

const direction = { dir: localisation.isRightToLeft ? 'rtl' : 'ltr' } as ViewProps;

export function Frame({ children }: { children: ReactNode }) {
  const frame = useFrameSize();
  return (
    <View {...direction} style={styles.table}>
      <View style={[styles.frame, frame, { borderRadius: frameCorner() }]}>{children}</View>
    </View>
  );
}

function measure(): FrameSize {
  const { innerWidth: width, innerHeight: height } = window;
  return width > widestPhone
    ? { width: phone.width, height: Math.min(height, phone.height) }
    : { width, height };
}

function followWindow(changed: () => void) {
  const follow = () => {
    size = measure();
    changed();
  };
  window.addEventListener('resize', follow);
  return () => window.removeEventListener('resize', follow);
}

const styles = StyleSheet.create({
  table: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#E9E6E1',
  },
  frame: {
    overflow: 'hidden',
    backgroundColor: '#FFFFFF',
    boxShadow: '0 24px 60px rgba(51, 44, 36, 0.22)',
  },
});
