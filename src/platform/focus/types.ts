import type { ReactNode } from 'react';

/** Milliseconds in which a screen slides in, or a list scrolls to one of its parts. */
export const TRANSITION_MS = 600;

export interface ScreenFocusProps {
  /** Whether no other screen covers this one. */
  isFocused: boolean;
  /** What the screen is called where it has no name of its own. */
  name?: string;
  /** Stands beside the buttons that lead to it. */
  isTab?: boolean;
  /** Names the window of a browser until the screen has a name. */
  appName: string;
  children: ReactNode;
}
