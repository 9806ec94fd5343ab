import { Modal } from 'react-native';

import { backButton } from '#/platform/backButton';

import { Layer, handleBackPress, useSetToastLayer, useToastLayer } from './layers';
import type { ToastLayerProps, OverlayProps } from './types';

export { useIsTopLayer } from './layers';
export { useHasOverlay } from './overlayQueue';

/** Unmounted while hidden, because Android shows a modal even if its parent is hidden. */
export const Overlay = ({ hidden, ...props }: OverlayProps) =>
  hidden ? null : (
    <Layer {...props}>
      <OverlayModal {...props} />
    </Layer>
  );

function OverlayModal({ children, label }: OverlayProps) {
  const toast = useToastLayer();
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      accessibilityLabel={label}
      onRequestClose={() => void (handleBackPress() || backButton.press())}
    >
      {children}
      {toast}
    </Modal>
  );
}

/** Shown above everything else. Touches outside the toast pass through. */
export function ToastLayer({ children }: ToastLayerProps) {
  useSetToastLayer(children);
  return useToastLayer();
}

/** On Android, system screens open above overlays. */
export const withOverlaysHidden = <Result,>(showSystemScreen: () => Promise<Result>) =>
  showSystemScreen();
