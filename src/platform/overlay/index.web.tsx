import { type CSSProperties, useLayoutEffect, useRef } from 'react';

import { useFrameSize } from '../frame';
import { frameCorner } from '../frame/index.web';
import type { NoticeProps, OverlayProps } from './types';

/**
 * Covers the whole frame and takes every touch and key for as long as it is drawn. The browser's
 * own dialog keeps the focus inside, gives it back afterwards and knows the back button.
 */
export function Overlay({ children, label, onBack }: OverlayProps) {
  const frame = useFrameSize();
  const dialog = useRef<HTMLDialogElement>(null);

  useLayoutEffect(() => {
    const element = dialog.current;
    element?.showModal();
    return () => element?.close();
  }, []);

  return (
    <dialog
      ref={dialog}
      aria-label={label}
      style={{ ...cover, ...frame, borderRadius: frameCorner() }}
      onCancel={(event) => {
        event.preventDefault();
        onBack?.();
      }}
      onClose={({ currentTarget }) => {
        // Browsers close a dialog on the second request, whatever the app says to it.
        if (currentTarget.isConnected) currentTarget.showModal();
      }}
    >
      <style href="overlay" precedence="default">
        {'dialog::backdrop { background: none }'}
      </style>
      {children}
    </dialog>
  );
}

/** Draws above everything and lets touches beside it through. */
export function Notice({ children, latest }: NoticeProps) {
  const frame = useFrameSize();
  const popover = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const element = popover.current;
    element?.showPopover();
    return () => element?.hidePopover();
  }, [latest]);
  return (
    <div ref={popover} popover="manual" style={{ ...cover, ...frame, pointerEvents: 'none' }}>
      {children}
    </div>
  );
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
