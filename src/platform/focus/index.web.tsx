import { type CSSProperties, useEffect, useEffectEvent, useRef } from 'react';
import type { View } from 'react-native';

import { elementOf } from '#/platform/element';

import { NamingProvider, useNamed } from './naming';
import { comeToFront, enterPart } from './places';
import { type ArrivalProps, MOVES_FOR } from './types';

export { useScreenName } from './naming';

/**
 * A screen that takes the focus along when it comes to the front, and is told by its name. Who comes
 * back to it goes on where they were.
 */
export function Arrival({ isInFront, name: usualName, appName, children }: ArrivalProps) {
  const screen = useRef<HTMLElement>(null);
  const { name, tell, awaitName } = useNamed(usualName);
  // The focus tells the name, if there is one by then.
  const onArrival = useEffectEvent(() => {
    if (!name) awaitName();
  });

  useEffect(() => {
    if (isInFront && screen.current) comeToFront(screen.current, () => onArrival());
  }, [isInFront]);
  useEffect(() => {
    if (isInFront) document.title = name ?? appName;
  }, [isInFront, name, appName]);

  return (
    <main ref={screen} tabIndex={-1} aria-label={name} style={fill}>
      <style href="focus" precedence="default">
        {':focus-visible { outline: none }'}
      </style>
      <NamingProvider value={tell}>{children}</NamingProvider>
    </main>
  );
}

/** For phones: browsers tell by themselves what is pressed. */
export const useKeptPlace = <Press,>(onPress: Press) => ({ onPress });

/** Takes the focus along to a part of the screen to which it scrolls. */
export const focusOn = (part: { current: View | null }) =>
  setTimeout(() => {
    if (part.current) enterPart(elementOf(part));
  }, MOVES_FOR);

const fill: CSSProperties = {
  position: 'relative',
  zIndex: 0,
  flex: '1 1 0',
  minHeight: 0,
  display: 'flex',
  flexDirection: 'column',
  outline: 'none',
};
