import type { RefObject } from 'react';
import type { View } from 'react-native';

interface SkipLinkProps {
  label: string;
  content: RefObject<View | null>;
}

/** Browsers only, for keyboard navigation. */
export const SkipLink = (_props: SkipLinkProps) => null;
