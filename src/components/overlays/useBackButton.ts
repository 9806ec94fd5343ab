import { useEffect, useEffectEvent } from 'react';

import { backButton } from '#/platform/backButton';

import { useIsOnTop } from './useIsOnTop';

/**
 * Hears the phone's back button while no other screen covers this one. `onBack` returns true when it
 * has handled the press.
 */
export function useBackButton(onBack: () => boolean) {
  const isOnTop = useIsOnTop();
  const press = useEffectEvent(onBack);
  useEffect(() => (isOnTop ? backButton.watch(() => press()) : undefined), [isOnTop]);
}
