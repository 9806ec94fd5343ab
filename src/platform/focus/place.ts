import { createContext } from 'react';
import type { AccessibilityInfo } from 'react-native';

/** A view that a phone's screen reader can be sent to. */
export type Part = Parameters<typeof AccessibilityInfo.sendAccessibilityEvent>[0];

/** Hears what is pressed on a screen. What lies over one is gone on the way back: it tells nobody. */
export const Place = createContext((_part: Part | null) => {});

export const nowhere = () => {};
