import type { ReactNode } from 'react';

/** Sets the layout direction in browsers. On phones the system does. */
export const Direction = ({ children }: { children: ReactNode }) => children;
