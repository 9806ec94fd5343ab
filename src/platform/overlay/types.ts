import type { ReactNode } from 'react';

export interface OverlayProps {
  children: ReactNode;
  /** What screen readers call it. */
  label: string;
  /** Something else lies over where it stands. What was typed is kept, except on Android. */
  hidden?: boolean;
  /** Overlays that open later wait until it has gone. */
  isBlocking?: boolean;
  /**
   * The back button of a phone, Escape on a keyboard. An overlay that is on its way out gives `false`:
   * the press is for what lies below.
   */
  onBack?: () => void | false;
}

export interface ToastLayerProps {
  children: ReactNode;
}
