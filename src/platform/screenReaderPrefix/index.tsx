import type { ReactNode } from 'react';

interface ScreenReaderPrefixProps {
  prefix: string;
  text: string;
  /** Renders the text with the given accessibility label. */
  children: (label?: string) => ReactNode;
}

/** Adds a prefix to a text that only screen readers announce. */
export const ScreenReaderPrefix = ({ prefix, text, children }: ScreenReaderPrefixProps) =>
  children(`${prefix} ${text}`);
