import { Activity, type CSSProperties, useLayoutEffect, useRef } from 'react';

import { backButton } from '#/platform/backButton';
import { saveFocus } from '#/platform/focus/focusHistory';
import { useFrameSize } from '#/platform/frame';
import { getFrameCornerRadius } from '#/platform/frame/index.web';

import { Layer, handleBackPress, useSetToastLayer, useToastLayer, useIsTopLayer } from './layers';
import type { ToastLayerProps, OverlayProps } from './types';

export { useIsTopLayer } from './layers';
export { useHasOverlay } from './overlayQueue';

export const Overlay = ({ hidden, ...props }: OverlayProps) => (
  <Activity mode={hidden ? 'hidden' : 'visible'}>
    <Layer {...props}>
      <OverlayDialog {...props} />
    </Layer>
  </Activity>
);

/** A native dialog, which traps the focus and handles the back button on Android. */
function OverlayDialog({ children, label }: OverlayProps) {
  const frame = useFrameSize();
  const dialog = useRef<HTMLDialogElement>(null);
  const isTopLayer = useIsTopLayer();
  const toast = useToastLayer();

  useLayoutEffect(() => {
    const element = dialog.current;
    if (!element) return;
    const restoreFocus = saveFocus(element);
    const focusedInput = element.contains(document.activeElement) && document.activeElement;
    // By default, browsers focus the first focusable element, such as a sheet’s backdrop.
    element.setAttribute('autofocus', '');
    element.showModal();
    ((focusedInput || element) as HTMLElement).focus();
    return () => {
      element.close();
      restoreFocus();
    };
  }, []);

  return (
    <dialog
      ref={dialog}
      tabIndex={-1}
      aria-label={label}
      style={{ ...layerStyle, ...frame, borderRadius: getFrameCornerRadius() }}
      onKeyDown={(event) => {
        if (event.key !== 'Escape') return;
        // Overlays may be nested. Only the innermost one handles the key.
        event.stopPropagation();
        event.preventDefault();
        handleBackPress();
      }}
      onCancel={(event) => {
        event.preventDefault();
        // Browsers may fire this event for every open dialog.
        if (isTopLayer() && !handleBackPress()) backButton.press();
      }}
      onClose={({ currentTarget }) => {
        // Browsers close a dialog on the second attempt, even if the event is prevented. Opens it again,
        // unless it was closed by the app or is hidden by another screen.
        const isHidden = currentTarget.style.display === 'none';
        if (currentTarget.isConnected && !isHidden) currentTarget.showModal();
      }}
    >
      <style href="overlay" precedence="default">
        {'dialog::backdrop { background: none }'}
      </style>
      {children}
      {toast}
    </dialog>
  );
}

/** In browsers, web pages open in another tab. */
export const withOverlaysHidden = <Result,>(showSystemScreen: () => Promise<Result>) =>
  showSystemScreen();

/** Shown above everything else. Touches outside the toast pass through. */
export function ToastLayer({ children }: ToastLayerProps) {
  const frame = useFrameSize();
  useSetToastLayer(children);
  return <div style={{ ...layerStyle, ...frame, pointerEvents: 'none' }}>{useToastLayer()}</div>;
}

const layerStyle: CSSProperties = {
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
