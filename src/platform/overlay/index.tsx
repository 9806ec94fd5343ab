import { Modal } from 'react-native';

import { backButton } from '#/platform/backButton';

import { Layer, pressBack, useAsNotice, useNotice } from './layers';
import type { NoticeProps, OverlayProps } from './types';

export { useWithinReach } from './layers';
export { useHasOverlay } from './turn';

/** Android shows a modal for as long as there is one, even where nothing else is drawn. */
export const Overlay = ({ hidden, ...props }: OverlayProps) =>
  hidden ? null : (
    <Layer {...props}>
      <Cover {...props} />
    </Layer>
  );

/** Covers the whole screen and takes every touch for as long as it is drawn. */
function Cover({ children, label }: OverlayProps) {
  const notice = useNotice();
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      accessibilityLabel={label}
      onRequestClose={() => pressBack() || backButton.press()}
    >
      {children}
      {notice}
    </Modal>
  );
}

/** Draws above everything and lets touches beside it through. */
export function Notice({ children }: NoticeProps) {
  useAsNotice(children);
  return useNotice();
}

/** Pages that Android opens lie above every overlay. */
export const withoutOverlays = <Result,>(work: () => Promise<Result>) => work();
