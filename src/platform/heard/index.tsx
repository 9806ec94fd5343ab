import type { ReactNode } from 'react';

interface HeardFirstProps {
  words: string;
  text: string;
  /** Draws the text, with the label that it is given. */
  children: (label?: string) => ReactNode;
}

/** Words that are heard before a text, and not seen. */
export const HeardFirst = ({ words, text, children }: HeardFirstProps) =>
  children(`${words} ${text}`);
