import { Activity, type CSSProperties, useLayoutEffect, useRef } from 'react';

import { backButton } from '#/platform/backButton';
import { keepFocus } from '#/platform/focus/places';
import { useFrameSize } from '#/platform/frame';
import { frameCorner } from '#/platform/frame/index.web';

import { Layer, pressBack, useAsNotice, useNotice, useWithinReach } from './layers';
import type { NoticeProps, OverlayProps } from './types';

export { useWithinReach } from './layers';
export { useHasOverlay } from './turn';

/** Going back closes the top overlay and leaves the page as it is. */
window.navigation?.addEventListener('navigate', (event) => {
  if (event.navigationType !== 'traverse' || !event.userInitiated) return;
  if (pressBack()) event.preventDefault();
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
  const isOnTop = useWithinReach();
  const notice = useNotice();

  useLayoutEffect(() => {
    const element = dialog.current;
    if (!element) return;
    const giveBack = keepFocus(element);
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
      style={{ ...cover, ...frame, borderRadius: frameCorner() }}
      onKeyDown={(event) => {
        if (event.key !== 'Escape') return;
        // Overlays may lie inside of each other: the key is for the innermost alone.
        event.stopPropagation();
        event.preventDefault();
        pressBack();
      }}
      onCancel={(event) => {
        event.preventDefault();
        // One press of the back button may reach every open overlay.
        if (isOnTop() && !pressBack()) backButton.press();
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
export const withoutOverlays = <Result,>(work: () => Promise<Result>) => work();

/** Draws above everything and lets touches beside it through. */
export function Notice({ children }: NoticeProps) {
  const frame = useFrameSize();
  useAsNotice(children);
  return <div style={{ ...cover, ...frame, pointerEvents: 'none' }}>{useNotice()}</div>;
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
