import type { ReactNode } from 'react';

/** Upper limit for screen transitions and programmatic scrolling. */
export const TRANSITION_MS = 600;

export interface ScreenFocusProps {
  /** Whether it’s the top screen. */
  isFocused: boolean;
  /** The default if the screen doesn’t call `useScreenName`. */
  name?: string;
  isTab?: boolean;
  /** The navigator’s header shows the title of the screen. */
  hasHeader?: boolean;
  /** The browser’s page title until the screen has a name. */
  appName: string;
  children: ReactNode;
}
