import type { ReactNode } from 'react';

interface ScreenReaderPrefixProps {
  prefix: string;
  text: string;
  /** Draws the text, with the label that it is given. */
  children: (label?: string) => ReactNode;
}

/** Words that are heard before a text, and not seen. */
export const ScreenReaderPrefix = ({ prefix, text, children }: ScreenReaderPrefixProps) =>
  children(`${prefix} ${text}`);
