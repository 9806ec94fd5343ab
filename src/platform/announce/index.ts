import { AccessibilityInfo } from 'react-native';

import { isRepeated } from './repeated';

/** Reads a text to those who hear the screen, after what is being read already. */
export function announce(text: string) {
  if (isRepeated(text)) return;
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
}
