import { Activity } from 'react';
import { StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

import { createObservable } from '#/platform/observable';

import { Layer, handleBackPress, useSetToastLayer, useToastLayer } from './layers';
import type { ToastLayerProps, OverlayProps } from './types';

export { useIsTopLayer } from './layers';
export { useHasOverlay } from './overlayQueue';

/** How many pages of iOS itself are open. */
const pages = createObservable(0);

export const Overlay = ({ hidden, ...props }: OverlayProps) => (
  <Activity mode={hidden ? 'hidden' : 'visible'}>
    <Layer {...props}>
      <Cover {...props} />
    </Layer>
  </Activity>
);

/**
 * Covers the whole screen and takes every touch for as long as it is drawn. iOS presents one
 * modal at a time, which would keep a loader or an alert from showing over a sheet.
 */
function Cover({ children, label }: OverlayProps) {
  const isAside = pages.useValue() > 0;
  const notice = useToastLayer();
  return (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={!isAside}>
      <View
        accessibilityViewIsModal={!isAside}
        accessibilityElementsHidden={isAside}
        accessibilityLabel={label}
        // Two fingers that draw a Z: the back button of those who hear the screen.
        onAccessibilityEscape={() => void handleBackPress()}
        pointerEvents={isAside ? 'none' : 'auto'}
        style={[StyleSheet.absoluteFill, isAside && styles.unseen]}
      >
        {children}
        {notice}
      </View>
    </FullWindowOverlay>
  );
}

/** Draws above everything and lets touches beside it through. */
export function ToastLayer({ children }: ToastLayerProps) {
  useSetToastLayer(children);
  // Stays while it is empty: screen readers leave what they are reading for a new one.
  return (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={false}>
      {useToastLayer()}
    </FullWindowOverlay>
  );
}

/** Pages that iOS itself opens would lie under every overlay: they wait unseen until it is done. */
export async function withOverlaysHidden<Result>(work: () => Promise<Result>): Promise<Result> {
  pages.set(pages.get() + 1);
  try {
    return await work();
  } finally {
    pages.set(pages.get() - 1);
  }
}

const styles = StyleSheet.create({ unseen: { opacity: 0 } });
