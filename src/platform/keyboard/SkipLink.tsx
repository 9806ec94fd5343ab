import type { RefObject } from 'react';
import type { View } from 'react-native';

interface SkipLinkProps {
  label: string;
  content: RefObject<View | null>;
}

/** For browsers: on a phone, fingers and screen readers reach every part of the screen at once. */
export const SkipLink = (_props: SkipLinkProps) => null;
