import { useEffect, useEffectEvent } from 'react';

import { backButton } from '#/platform/backButton';

import { useIsScreenFocused } from './useIsScreenFocused';

/**
 * Hears the phone's back button while no other screen covers this one. `onBack` returns true when it
 * has handled the press.
 */
export function useBackHandler(onBack: () => boolean) {
  const isOnTop = useIsScreenFocused();
  const press = useEffectEvent(onBack);
  useEffect(() => (isOnTop ? backButton.addListener(() => press()) : undefined), [isOnTop]);
}
