import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import { AccessibilityInfo, type GestureResponderEvent, type View } from 'react-native';

import { announce } from '#/platform/announce';

import { NamingProvider, useNamed } from './naming';
import { type Part, Place } from './place';
import { type ArrivalProps, MOVES_FOR } from './types';

export { useScreenName } from './naming';

/**
 * A screen that a screen reader goes to when it comes to the front, and is told by its name. Who comes
 * back to it goes on where they were.
 */
export function Arrival({ isInFront, name: usualName, isTab = false, children }: ArrivalProps) {
  const place = useRef<Part>(null);
  const [keep] = useState(() => (part: Part | null) => void (place.current = part));
  const { name, heading, tell, awaitName } = useNamed(usualName);
  const arrive = useEffectEvent(() => {
    const goal = place.current ?? heading?.current;
    // The button of a tab keeps the focus, and has told its name.
    if (isTab && !place.current) return;
    if (goal) AccessibilityInfo.sendAccessibilityEvent(goal, 'focus');
    else if (name) announce(name);
    else awaitName();
  });

  useEffect(() => {
    if (!isInFront) return;
    // Until then the phone itself may put its screen reader somewhere.
    const slide = setTimeout(() => arrive(), MOVES_FOR);
    return () => clearTimeout(slide);
  }, [isInFront]);

  return (
    <Place value={keep}>
      <NamingProvider value={tell}>{children}</NamingProvider>
    </Place>
  );
}

type OnPress = ((event: GestureResponderEvent) => void) | null | undefined;

/** Spread into what can be pressed, where a screen reader goes on the way back to its screen. */
export function useKeptPlace(onPress: OnPress) {
  const keep = use(Place);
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
  }, MOVES_FOR);
