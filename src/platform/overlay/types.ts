import type { ReactNode } from 'react';

export interface OverlayProps {
  children: ReactNode;
  /** What screen readers call it. */
  label: string;
  /** The back button of a phone, Escape on a keyboard. */
  onBack?: () => void;
}

export interface NoticeProps {
  children: ReactNode;
  /** Each new one comes above what has opened since the last. */
  latest?: unknown;
}
