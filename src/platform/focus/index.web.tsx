import { type CSSProperties, useEffect, useEffectEvent, useRef } from 'react';
import type { ViewInstance } from 'react-native';

import { getDomElement } from '#/platform/element';
import { visuallyHidden } from '#/platform/visuallyHidden';

import { ScreenNameProvider, useRegisteredScreenName } from './screenName';
import { focusScreen, focusSection, getTopContainer } from './focusHistory';
import { type ScreenFocusProps, TRANSITION_MS } from './types';

export { useScreenName } from './screenName';

/**
 * Moves the focus to the screen when it opens, and to the last focused element on return. Screen readers
 * announce the screen’s name, which is also the page title, and a hidden heading if it isn’t shown.
 */
export function ScreenFocus(props: ScreenFocusProps) {
  const { isFocused, name: defaultName, hasHeader, appName, children } = props;
  const screen = useRef<HTMLElement>(null);
  const { name, hasHeading, registerName, announceWhenNamed } =
    useRegisteredScreenName(defaultName);
  // Focusing the screen announces its name, unless it’s still loading. The focus also returns to the screen
  // when a loading dialog closes.
  const onArrival = useEffectEvent(() => {
    if (!name) announceWhenNamed(() => getTopContainer() === screen.current);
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
      {name && !hasHeading && !hasHeader && <h1 style={visuallyHidden}>{name}</h1>}
      <ScreenNameProvider value={registerName}>{children}</ScreenNameProvider>
    </main>
  );
}

/** Phones only. In browsers, `focusHistory` tracks the focus. */
export const useFocusRestore = <Press,>(onPress: Press) => ({ onPress });

/** Moves the focus to a section once scrolling has ended. */
export const focusOn = (target: { current: ViewInstance | null }) =>
  setTimeout(() => {
    if (target.current) focusSection(getDomElement(target));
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
