import type { ReactNode } from 'react';

export interface OverlayProps {
  children: ReactNode;
  /** Accessibility label. */
  label: string;
  /** True while another screen covers it. Keeps its state, except on Android. */
  hidden?: boolean;
  /** Overlays that are opened later wait until it’s closed. */
  isBlocking?: boolean;
  /** Called by the back button and the Escape key. Return false to let the layer below handle it. */
  onBack?: () => void | false;
}

export interface ToastLayerProps {
  children: ReactNode;
}
