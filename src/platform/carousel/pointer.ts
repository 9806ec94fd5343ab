import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Phones have fingers only. */
export function usePointer(_view: RefObject<View | null>, _onStep: (step: 1 | -1) => void) {}
