import { AccessibilityInfo } from 'react-native';

import { watched } from '#/platform/watched';

import { isHeard } from './isHeard';

const wantsLess = watched(false);
void AccessibilityInfo.isReduceMotionEnabled().then(wantsLess.set);
AccessibilityInfo.addEventListener('reduceMotionChanged', wantsLess.set);

/** Whether the shopper has asked the device for less motion. */
export const useWantsLessMotion = () => wantsLess.useValue();

/** Whether something may turn, play or close by itself. */
export function useMayMove() {
  const isStill = wantsLess.useValue();
  return !isHeard.useValue() && !isStill;
}
