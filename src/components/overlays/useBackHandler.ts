import { useEffect, useEffectEvent } from 'react';

import { backButton } from '#/platform/backButton';

import { useIsScreenFocused } from './useIsScreenFocused';

/**
 * Handles the phone’s back button while this screen is focused. `onBack` returns true if it has
 * handled the press.
 */
export function useBackHandler(onBack: () => boolean) {
  const isScreenFocused = useIsScreenFocused();
  const handleBack = useEffectEvent(onBack);
  useEffect(
    () => (isScreenFocused ? backButton.addListener(() => handleBack()) : undefined),
    [isScreenFocused],
  );
}
