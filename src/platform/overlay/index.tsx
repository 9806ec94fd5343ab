import { Modal } from 'react-native';

import { backButton } from '#/platform/backButton';

import { Layer, handleBackPress, useSetToastLayer, useToastLayer } from './layers';
import type { ToastLayerProps, OverlayProps } from './types';

export { useIsTopLayer } from './layers';
export { useHasOverlay } from './overlayQueue';

/** Android shows a modal for as long as there is one, even where nothing else is drawn. */
export const Overlay = ({ hidden, ...props }: OverlayProps) =>
  hidden ? null : (
    <Layer {...props}>
      <Cover {...props} />
    </Layer>
  );

/** Covers the whole screen and takes every touch for as long as it is drawn. */
function Cover({ children, label }: OverlayProps) {
  const notice = useToastLayer();
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      accessibilityLabel={label}
      onRequestClose={() => handleBackPress() || backButton.press()}
    >
      {children}
      {notice}
    </Modal>
  );
}

/** Draws above everything and lets touches beside it through. */
export function ToastLayer({ children }: ToastLayerProps) {
  useSetToastLayer(children);
  return useToastLayer();
}

/** Pages that Android opens lie above every overlay. */
export const withOverlaysHidden = <Result,>(work: () => Promise<Result>) => work();
