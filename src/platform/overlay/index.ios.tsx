import { Activity, useLayoutEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

import { Layer, handleBackPress, useSetToastLayer, useToastLayer } from './layers';
import { systemScreens } from './systemScreens';
import type { ToastLayerProps, OverlayProps } from './types';

export { useIsTopLayer } from './layers';
export { useHasOverlay } from './overlayQueue';
export { withOverlaysHidden } from './systemScreens';

export const Overlay = ({ hidden, ...props }: OverlayProps) => (
  <Activity mode={hidden ? 'hidden' : 'visible'}>
    <Layer {...props}>
      <OverlayWindow {...props} />
    </Layer>
  </Activity>
);

/** A window instead of a modal, because iOS can’t present an alert above a sheet that is a modal. */
function OverlayWindow({ children, label }: OverlayProps) {
  const isHidden = systemScreens.useValue().length > 0;
  const toast = useToastLayer();
  // Unlike a modal, it doesn’t take the focus from the screen’s text field, whose keyboard would cover it.
  useLayoutEffect(() => Keyboard.dismiss(), []);
  return (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={!isHidden}>
      <View
        accessibilityViewIsModal={!isHidden}
        accessibilityElementsHidden={isHidden}
        accessibilityLabel={label}
        // VoiceOver’s gesture for going back.
        onAccessibilityEscape={() => void handleBackPress()}
        pointerEvents={isHidden ? 'none' : 'auto'}
        style={[StyleSheet.absoluteFill, isHidden && styles.hidden]}
      >
        {children}
        {toast}
      </View>
    </FullWindowOverlay>
  );
}

/** Shown above everything else. Touches outside the toast pass through. */
export function ToastLayer({ children }: ToastLayerProps) {
  useSetToastLayer(children);
  // Rendered even when empty, because a new window interrupts screen readers.
  return (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={false}>
      {useToastLayer()}
    </FullWindowOverlay>
  );
}

const styles = StyleSheet.create({ hidden: { opacity: 0 } });
