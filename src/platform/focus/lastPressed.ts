import { createContext } from 'react';
import type { AccessibilityInfo } from 'react-native';

/** A view that a phone's screen reader can be sent to. */
export type AccessibilityTarget = Parameters<typeof AccessibilityInfo.sendAccessibilityEvent>[0];

/** Hears what is pressed on a screen. What lies over one is gone on the way back: it tells nobody. */
export const LastPressedContext = createContext((_part: AccessibilityTarget | null) => {});

export const noop = () => {};
