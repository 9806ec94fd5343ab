import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import { AccessibilityInfo, type GestureResponderEvent, type View } from 'react-native';

import { announce } from '#/platform/announce';

import { ScreenNameProvider, useRegisteredScreenName } from './screenName';
import { type AccessibilityTarget, LastPressedContext } from './lastPressed';
import { type ScreenFocusProps, TRANSITION_MS } from './types';

export { useScreenName } from './screenName';

/**
 * A screen that a screen reader goes to when it comes to the front, and is told by its name. Who comes
 * back to it goes on where they were.
 */
export function ScreenFocus({
  isFocused,
  name: usualName,
  isTab = false,
  children,
}: ScreenFocusProps) {
  const place = useRef<AccessibilityTarget>(null);
  const [keep] = useState(() => (part: AccessibilityTarget | null) => void (place.current = part));
  const { name, heading, tell, awaitName } = useRegisteredScreenName(usualName);
  const arrive = useEffectEvent(() => {
    const goal = place.current ?? heading?.current;
    // The button of a tab keeps the focus, and has told its name.
    if (isTab && !place.current) return;
    if (goal) AccessibilityInfo.sendAccessibilityEvent(goal, 'focus');
    else if (name) announce(name);
    else awaitName();
  });

  useEffect(() => {
    if (!isFocused) return;
    // Until then the phone itself may put its screen reader somewhere.
    const slide = setTimeout(() => arrive(), TRANSITION_MS);
    return () => clearTimeout(slide);
  }, [isFocused]);

  return (
    <LastPressedContext value={keep}>
      <ScreenNameProvider value={tell}>{children}</ScreenNameProvider>
    </LastPressedContext>
  );
}

type OnPress = ((event: GestureResponderEvent) => void) | null | undefined;

/** Spread into what can be pressed, where a screen reader goes on the way back to its screen. */
export function useFocusRestore(onPress: OnPress) {
  const keep = use(LastPressedContext);
  const ref = useRef<View>(null);
  function press(event: GestureResponderEvent) {
    keep(ref.current);
    onPress?.(event);
  }
  return { ref, onPress: onPress && press };
}

/** Takes a screen reader along to a part of the screen to which it scrolls. */
export const focusOn = (part: { current: View | null }) =>
  setTimeout(() => {
    if (part.current) AccessibilityInfo.sendAccessibilityEvent(part.current, 'focus');
  }, TRANSITION_MS);
