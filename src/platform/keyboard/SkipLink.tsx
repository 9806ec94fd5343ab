import type { RefObject } from 'react';
import type { ViewInstance } from 'react-native';

interface SkipLinkProps {
  label: string;
  content: RefObject<ViewInstance | null>;
}

/** Browsers only, for keyboard navigation. */
export const SkipLink = (_props: SkipLinkProps) => null;
