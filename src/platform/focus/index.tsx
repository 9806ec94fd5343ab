import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import { AccessibilityInfo, type GestureResponderEvent, type ViewInstance } from 'react-native';

import { announce } from '#/platform/announce';
import { handleScreenPress } from '#/platform/overlay/systemScreens';

import { ScreenNameProvider, useRegisteredScreenName } from './screenName';
import { type AccessibilityTarget, LastPressedContext } from './lastPressed';
import { type ScreenFocusProps, TRANSITION_MS } from './types';

export { useScreenName } from './screenName';

/**
 * Moves the screen reader’s focus to the screen’s heading when the screen opens, and to the last pressed
 * element on return. Announces the screen’s name if there is neither.
 */
export function ScreenFocus({
  isFocused,
  name: defaultName,
  isTab = false,
  children,
}: ScreenFocusProps) {
  const lastPressed = useRef<AccessibilityTarget>(null);
  const [setLastPressed] = useState(() => (target: AccessibilityTarget | null) => {
    lastPressed.current = target;
    handleScreenPress();
  });
  const { name, heading, registerName, announceWhenNamed } = useRegisteredScreenName(defaultName);
  const moveFocus = useEffectEvent(() => {
    const focusTarget = lastPressed.current ?? heading?.current;
    // The focus stays on the tab’s button, which has the same name.
    if (isTab && !lastPressed.current) return;
    if (focusTarget) focusElement(focusTarget);
    else if (name) announce(name);
    else announceWhenNamed();
  });

  useEffect(() => {
    if (!isFocused) return;
    // During the transition, the system may still move the focus itself.
    const timer = setTimeout(() => moveFocus(), TRANSITION_MS);
    return () => clearTimeout(timer);
  }, [isFocused]);

  return (
    <LastPressedContext value={setLastPressed}>
      <ScreenNameProvider value={registerName}>{children}</ScreenNameProvider>
    </LastPressedContext>
  );
}

type OnPress = ((event: GestureResponderEvent) => void) | undefined;

/** Props for a button to which the screen reader’s focus should return. */
export function useFocusRestore(onPress: OnPress) {
  const setLastPressed = use(LastPressedContext);
  const ref = useRef<ViewInstance>(null);
  function handlePress(event: GestureResponderEvent) {
    setLastPressed(ref.current);
    onPress?.(event);
  }
  return { ref, onPress: onPress && handlePress };
}

/** Moves the screen reader’s focus to an element once scrolling has ended. */
export const focusOn = (target: { current: ViewInstance | null }) =>
  setTimeout(() => focusElement(target.current), TRANSITION_MS);

function focusElement(target: AccessibilityTarget | null) {
  if (target) AccessibilityInfo.sendAccessibilityEvent(target, 'focus');
}
