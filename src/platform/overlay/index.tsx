import { type ReactNode, useLayoutEffect } from 'react';
import { Modal } from 'react-native';

import { backButton } from '#/platform/backButton';

import { Layer, pressBack } from './layers';
import type { NoticeProps, OverlayProps } from './types';
import { watched } from './watched';

export { useWithinReach } from './layers';
export { useHasOverlay } from './turn';

const notice = watched<ReactNode>(undefined);

/** Android shows a modal for as long as there is one, even where nothing else is drawn. */
export const Overlay = ({ hidden, ...props }: OverlayProps) =>
  hidden ? null : (
    <Layer {...props}>
      <Cover {...props} />
    </Layer>
  );

/** Covers the whole screen and takes every touch for as long as it is drawn. */
function Cover({ children, label }: OverlayProps) {
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      accessibilityLabel={label}
      onRequestClose={() => pressBack() || backButton.press()}
    >
      {children}
      <NoticeAbove />
    </Modal>
  );
}

/** Draws above everything and lets touches beside it through. */
export function Notice({ children }: NoticeProps) {
  useLayoutEffect(() => {
    notice.set(children);
    return () => notice.set(undefined);
  }, [children]);
  return children;
}

/** Android draws its modals above all the rest, so each shows the notice as well. */
const NoticeAbove = () => notice.useValue();

/** Pages that Android opens lie above every overlay. */
export const withoutOverlays = <Result,>(work: () => Promise<Result>) => work();

/** For browsers: phones give the focus back themselves. */
export const followFocus = () => {};
