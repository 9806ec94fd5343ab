import { AccessibilityInfo } from 'react-native';

import { createObservable } from '#/platform/observable';

import { screenReaderEnabled } from './screenReaderEnabled';

const reducedMotion = createObservable(false);
void AccessibilityInfo.isReduceMotionEnabled().then(reducedMotion.set);
AccessibilityInfo.addEventListener('reduceMotionChanged', reducedMotion.set);

export const useReducedMotion = () => reducedMotion.useValue();

/** False if the user prefers reduced motion or a screen reader is on. */
export function useCanAutoplay() {
  const isReduced = reducedMotion.useValue();
  return !screenReaderEnabled.useValue() && !isReduced;
}
