import type { ReactNode } from 'react';

export interface ArrivalProps {
  /** Whether no other screen covers this one. */
  isInFront: boolean;
  /** What the screen is called where it has no name of its own. */
  name?: string;
  /** Stands beside the buttons that lead to it. */
  isTab?: boolean;
  /** Names the window of a browser until the screen has a name. */
  appName: string;
  children: ReactNode;
}
