import { createContext } from 'react';
import type { AccessibilityInfo } from 'react-native';

/** A view that can receive the screen reader’s focus. */
export type AccessibilityTarget = Parameters<typeof AccessibilityInfo.sendAccessibilityEvent>[0];

/** Saves the last pressed element of a screen. Overlays use `noop`: they’re gone on return. */
export const LastPressedContext = createContext((_part: AccessibilityTarget | null) => {});

export const noop = () => {};
