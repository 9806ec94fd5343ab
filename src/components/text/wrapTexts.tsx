import type { ReactNode } from 'react';

/** Only browsers need this. */
export const wrapTexts = (children: ReactNode) => children;
