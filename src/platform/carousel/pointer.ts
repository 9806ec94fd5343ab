import type { RefObject } from 'react';
import type { View } from 'react-native';

/** On phones, whatever lies over the slides would hide them from a finger that explores the screen. */
export const turnerPlace = 0;

/** Phones have fingers only. */
export function usePointer(_view: RefObject<View | null>, _onStep: (step: 1 | -1) => void) {}
