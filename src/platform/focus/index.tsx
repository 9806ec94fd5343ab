import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import { AccessibilityInfo, TextInput, type ViewInstance } from 'react-native';

import { announce } from '#/platform/announce';
import { device } from '#/platform/device';
import { useHasOverlay } from '#/platform/overlay/overlayQueue';

import { ScreenNameProvider, useRegisteredScreenName } from './screenName';
import { type AccessibilityTarget, LastPressedContext } from './lastPressed';
import { type ScreenFocusProps, TRANSITION_MS } from './types';

export { useScreenName } from './screenName';

/**
 * Moves the screen reader’s focus to the screen’s heading when the screen opens, and to the last pressed
 * element on return, or after an overlay has closed. Announces the screen’s name if there is neither.
 */
export function ScreenFocus({
  isFocused,
  name: defaultName,
  isTab = false,
  children,
}: ScreenFocusProps) {
  const lastPressed = useRef<AccessibilityTarget>(null);
  const [setLastPressed] = useState(
    () => (target: AccessibilityTarget | null) => void (lastPressed.current = target),
  );
  const { name, heading, registerName, announceWhenNamed } = useRegisteredScreenName(defaultName);
  const moveFocus = useEffectEvent(() => {
    const focusTarget = lastPressed.current ?? heading?.current;
    // The focus stays on the tab’s button, which has the same name.
    if (isTab && !lastPressed.current) return;
    if (focusTarget) focusElement(focusTarget);
    else if (name) announce(name);
    else announceWhenNamed();
  });

  const hasOverlay = useHasOverlay();
  const hasArrived = useRef(false);
  useEffect(() => {
    if (!isFocused) hasArrived.current = false;
    if (!isFocused || hasOverlay) return;
    // During the transition, the system may still move the focus itself.
    const timer = setTimeout(() => {
      if (!hasArrived.current) moveFocus();
      // Otherwise, an overlay has closed. TalkBack restores its focus, but VoiceOver goes to the top.
      else if (device.os === 'ios')
        focusElement(TextInput.State.currentlyFocusedInput() ?? lastPressed.current);
      hasArrived.current = true;
    }, TRANSITION_MS);
    return () => clearTimeout(timer);
  }, [isFocused, hasOverlay]);

  return (
    <LastPressedContext value={setLastPressed}>
      <ScreenNameProvider value={registerName}>{children}</ScreenNameProvider>
    </LastPressedContext>
  );
}

/** Props for a button to which the screen reader’s focus should return. */
export function useFocusRestore(onPress?: () => void) {
  const setLastPressed = use(LastPressedContext);
  const ref = useRef<ViewInstance>(null);
  function handlePress() {
    setLastPressed(ref.current);
    onPress?.();
  }
  return { ref, onPress: onPress && handlePress };
}

/**
 * Moves the screen reader’s focus to a section once scrolling has ended. Pass its label if the section only
 * affects the layout, because it has no native view then.
 */
export const focusOn = (
  section: { current: ViewInstance | null },
  label: { current: AccessibilityTarget | null } = section,
) => setTimeout(() => focusElement(label.current), TRANSITION_MS);

function focusElement(target: AccessibilityTarget | null) {
  if (target) AccessibilityInfo.sendAccessibilityEvent(target, 'focus');
}
