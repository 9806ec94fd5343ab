import { Activity } from 'react';
import { StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

import { createObservable } from '#/platform/observable';

import { Layer, handleBackPress, useSetToastLayer, useToastLayer } from './layers';
import type { ToastLayerProps, OverlayProps } from './types';

export { useIsTopLayer } from './layers';
export { useHasOverlay } from './overlayQueue';

/** Number of open system screens, such as the photo picker. */
const systemScreenCount = createObservable(0);

export const Overlay = ({ hidden, ...props }: OverlayProps) => (
  <Activity mode={hidden ? 'hidden' : 'visible'}>
    <Layer {...props}>
      <OverlayWindow {...props} />
    </Layer>
  </Activity>
);

/** A window instead of a modal, because iOS can’t present an alert above a sheet that is a modal. */
function OverlayWindow({ children, label }: OverlayProps) {
  const isHidden = systemScreenCount.useValue() > 0;
  const toast = useToastLayer();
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

/** Hides overlays while a system screen is open, which would otherwise be below them. */
export async function withOverlaysHidden<Result>(
  showSystemScreen: () => Promise<Result>,
): Promise<Result> {
  systemScreenCount.set(systemScreenCount.get() + 1);
  try {
    return await showSystemScreen();
  } finally {
    systemScreenCount.set(systemScreenCount.get() - 1);
  }
}

const styles = StyleSheet.create({ hidden: { opacity: 0 } });
