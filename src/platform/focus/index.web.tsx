import { type CSSProperties, useEffect, useEffectEvent, useRef } from 'react';
import type { View } from 'react-native';

import { getDomElement } from '#/platform/element';

import { ScreenNameProvider, useRegisteredScreenName } from './screenName';
import { focusScreen, focusSection } from './focusHistory';
import { type ScreenFocusProps, TRANSITION_MS } from './types';

export { useScreenName } from './screenName';

/**
 * A screen that takes the focus along when it comes to the front, and is told by its name. Who comes
 * back to it goes on where they were.
 */
export function ScreenFocus({ isFocused, name: usualName, appName, children }: ScreenFocusProps) {
  const screen = useRef<HTMLElement>(null);
  const { name, tell, awaitName } = useRegisteredScreenName(usualName);
  // The focus tells the name, if there is one by then.
  const onArrival = useEffectEvent(() => {
    if (!name) awaitName();
  });

  useEffect(() => {
    if (isFocused && screen.current) focusScreen(screen.current, () => onArrival());
  }, [isFocused]);
  useEffect(() => {
    if (isFocused) document.title = name ?? appName;
  }, [isFocused, name, appName]);

  return (
    <main ref={screen} tabIndex={-1} aria-label={name} style={fill}>
      <style href="focus" precedence="default">
        {':focus-visible { outline: none }'}
      </style>
      <ScreenNameProvider value={tell}>{children}</ScreenNameProvider>
    </main>
  );
}

/** For phones: browsers tell by themselves what is pressed. */
export const useFocusRestore = <Press,>(onPress: Press) => ({ onPress });

/** Takes the focus along to a part of the screen to which it scrolls. */
export const focusOn = (part: { current: View | null }) =>
  setTimeout(() => {
    if (part.current) focusSection(getDomElement(part));
  }, TRANSITION_MS);

const fill: CSSProperties = {
  position: 'relative',
  zIndex: 0,
  flex: '1 1 0',
  minHeight: 0,
  display: 'flex',
  flexDirection: 'column',
  outline: 'none',
};
