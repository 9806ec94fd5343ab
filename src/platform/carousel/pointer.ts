import type { RefObject } from 'react';
import type { ViewInstance } from 'react-native';

/** The slider control stays below the slides, so that screen reader users can explore them by touch. */
export const sliderOverlayStyle = undefined;

/** Browsers only. */
export function useWheelAndMouse(
  _view: RefObject<ViewInstance | null>,
  _onStep: (step: 1 | -1) => void,
) {}
