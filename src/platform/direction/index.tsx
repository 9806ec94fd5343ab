import type { ReactNode } from 'react';

/** Has all that is inside read from the side where its language begins. Phones do so by themselves. */
export const Direction = ({ children }: { children: ReactNode }) => children;
