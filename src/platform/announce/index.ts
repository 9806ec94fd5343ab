import { AccessibilityInfo } from 'react-native';

/** Reads a text to those who hear the screen, after what is being read already. */
export const announce = (text: string) =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
