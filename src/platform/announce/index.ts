import { AccessibilityInfo } from 'react-native';

import { isRepeated } from './repeated';

/** Queues a screen reader announcement. */
export function announce(text: string) {
  if (isRepeated(text)) return;
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
}
