import { NavigationContext } from '@react-navigation/native';
import { use, useSyncExternalStore } from 'react';

/** Whether no other screen covers this one. Overlays use it to hide together with their screen. */
export function useIsScreenFocused() {
  const screen = use(NavigationContext);
  const subscribe = (onChange: () => void) => {
    const unsubscribers = [
      screen?.addListener('focus', onChange),
      screen?.addListener('blur', onChange),
    ];
    return () => unsubscribers.forEach((unsubscribe) => unsubscribe?.());
  };
  return useSyncExternalStore(subscribe, () => screen?.isFocused() ?? true);
}
