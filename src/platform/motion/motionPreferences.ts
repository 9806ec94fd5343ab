import { AccessibilityInfo } from 'react-native';

import { createObservable } from '#/platform/observable';

import { screenReaderEnabled } from './screenReaderEnabled';

const wantsLess = createObservable(false);
void AccessibilityInfo.isReduceMotionEnabled().then(wantsLess.set);
AccessibilityInfo.addEventListener('reduceMotionChanged', wantsLess.set);

/** Whether the shopper has asked the device for less motion. */
export const useReducedMotion = () => wantsLess.useValue();

/** Whether something may turn, play or close by itself. */
export function useCanAutoplay() {
  const isStill = wantsLess.useValue();
  return !screenReaderEnabled.useValue() && !isStill;
}
