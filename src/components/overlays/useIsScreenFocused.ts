import { NavigationContext } from '@react-navigation/native';
import { use, useSyncExternalStore } from 'react';

/**
 * Whether no other screen covers the one that this stands on. What lies over a screen goes with it,
 * and is there again on the way back.
 */
export function useIsScreenFocused() {
  const screen = use(NavigationContext);
  const watch = (changed: () => void) => {
    const watches = [screen?.addListener('focus', changed), screen?.addListener('blur', changed)];
    return () => watches.forEach((end) => end?.());
  };
  return useSyncExternalStore(watch, () => screen?.isFocused() ?? true);
}
