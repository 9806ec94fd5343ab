import { StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

import type { NoticeProps, OverlayProps } from './types';

/**
 * Covers the whole screen and takes every touch for as long as it is drawn. iOS presents one
 * modal at a time, which would keep a loader or an alert from showing over a sheet.
 */
export function Overlay({ children, label }: OverlayProps) {
  return (
    <FullWindowOverlay>
      <View accessibilityViewIsModal accessibilityLabel={label} style={StyleSheet.absoluteFill}>
        {children}
      </View>
    </FullWindowOverlay>
  );
}

/** Draws above everything and lets touches beside it through. */
export const Notice = ({ children }: NoticeProps) => (
  <FullWindowOverlay>{children}</FullWindowOverlay>
);
