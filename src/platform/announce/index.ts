import { AccessibilityInfo } from 'react-native';

import { isRepeated } from './repeated';

/**
 * Queues a screen reader announcement. By default, VoiceOver drops it when the focus moves, for example
 * because a loader closes.
 */
export function announce(text: string) {
  if (isRepeated(text)) return;
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true, priority: 'high' });
}
