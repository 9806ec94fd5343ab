import type { RefObject } from 'react';
import type { View } from 'react-native';

/**
 * What turns the slides without a finger lies under them: over them it would hide them from a finger
 * that explores the screen.
 */
export const sliderOverlayStyle = undefined;

/** Phones have fingers only. */
export function useWheelAndMouse(_view: RefObject<View | null>, _onStep: (step: 1 | -1) => void) {}
