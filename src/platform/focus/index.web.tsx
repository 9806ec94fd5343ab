import { type CSSProperties, useEffect, useEffectEvent, useRef } from 'react';
import type { View } from 'react-native';

import { elementOf } from '#/platform/element';

import { NamingProvider, useNamed } from './naming';
import { comeToFront, enterPart } from './places';
import type { ArrivalProps } from './types';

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
        {ring}
      </style>
      <NamingProvider value={tell}>{children}</NamingProvider>
    </main>
  );
}

/** For phones: browsers tell by themselves what is pressed. */
export const useKeptPlace = <Press,>(onPress: Press) => ({ onPress });

/** Takes the focus along to a part of the screen that is shown next. */
export function focusOn(part: { current: View | null }) {
  if (part.current) enterPart(elementOf(part));
}

/** Black beside white: one of them is seen on every ground. Within the control, nothing cuts it off. */
const ring = `
  :focus-visible { outline: 2px solid #000; outline-offset: 1px; }
  [role]:focus-visible:not([dir]) { outline: none; }
  [role]:focus-visible:not([dir])::after { content: ''; position: absolute; inset: 0; z-index: 1;
    border: 2px solid #000; border-radius: inherit; box-shadow: inset 0 0 0 2px #fff; pointer-events: none; }`;

const fill: CSSProperties = {
  position: 'relative',
  zIndex: 0,
  flex: '1 1 0',
  minHeight: 0,
  display: 'flex',
  flexDirection: 'column',
  outline: 'none',
};
