import { Activity, type CSSProperties, useLayoutEffect, useRef } from 'react';

import { backButton } from '#/platform/backButton';
import { saveFocus } from '#/platform/focus/focusHistory';
import { useFrameSize } from '#/platform/frame';
import { getFrameCornerRadius } from '#/platform/frame/index.web';

import { Layer, handleBackPress, useSetToastLayer, useToastLayer, useIsTopLayer } from './layers';
import type { ToastLayerProps, OverlayProps } from './types';

export { useIsTopLayer } from './layers';
export { useHasOverlay } from './overlayQueue';

/** Going back closes the top overlay and leaves the page as it is. */
window.navigation?.addEventListener('navigate', (event) => {
  if (event.navigationType !== 'traverse' || !event.userInitiated) return;
  if (handleBackPress()) event.preventDefault();
});

export const Overlay = ({ hidden, ...props }: OverlayProps) => (
  <Activity mode={hidden ? 'hidden' : 'visible'}>
    <Layer {...props}>
      <Cover {...props} />
    </Layer>
  </Activity>
);

/**
 * Covers the whole frame and takes every touch and key for as long as it is drawn. The browser's
 * own dialog keeps the focus inside, gives it back afterwards and knows the back button.
 */
function Cover({ children, label }: OverlayProps) {
  const frame = useFrameSize();
  const dialog = useRef<HTMLDialogElement>(null);
  const isOnTop = useIsTopLayer();
  const notice = useToastLayer();

  useLayoutEffect(() => {
    const element = dialog.current;
    if (!element) return;
    const giveBack = saveFocus(element);
    const field = element.contains(document.activeElement) && document.activeElement;
    // Else the browser takes the first thing that it finds, such as the ground beside a sheet.
    element.setAttribute('autofocus', '');
    element.showModal();
    ((field || element) as HTMLElement).focus();
    return () => {
      element.close();
      giveBack();
    };
  }, []);

  return (
    <dialog
      ref={dialog}
      tabIndex={-1}
      aria-label={label}
      style={{ ...cover, ...frame, borderRadius: getFrameCornerRadius() }}
      onKeyDown={(event) => {
        if (event.key !== 'Escape') return;
        // Overlays may lie inside of each other: the key is for the innermost alone.
        event.stopPropagation();
        event.preventDefault();
        handleBackPress();
      }}
      onCancel={(event) => {
        event.preventDefault();
        // One press of the back button may reach every open overlay.
        if (isOnTop() && !handleBackPress()) backButton.press();
      }}
      onClose={({ currentTarget }) => {
        // On a second request browsers close a dialog even though the first was prevented. Only the
        // app closes it, or hides it under another screen.
        const isHidden = currentTarget.style.display === 'none';
        if (currentTarget.isConnected && !isHidden) currentTarget.showModal();
      }}
    >
      <style href="overlay" precedence="default">
        {'dialog::backdrop { background: none }'}
      </style>
      {children}
      {notice}
    </dialog>
  );
}

/** A page opens in a tab of its own, or in place of this one. */
export const withOverlaysHidden = <Result,>(work: () => Promise<Result>) => work();

/** Draws above everything and lets touches beside it through. */
export function ToastLayer({ children }: ToastLayerProps) {
  const frame = useFrameSize();
  useSetToastLayer(children);
  return <div style={{ ...cover, ...frame, pointerEvents: 'none' }}>{useToastLayer()}</div>;
}

const cover: CSSProperties = {
  position: 'fixed',
  inset: 0,
  display: 'flex',
  maxWidth: 'none',
  maxHeight: 'none',
  margin: 'auto',
  padding: 0,
  border: 0,
  overflow: 'hidden',
  background: 'none',
  outline: 'none',
};
