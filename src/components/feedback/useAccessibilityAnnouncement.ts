import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef } from 'react';

import { announce } from '#/platform/announce';

interface Options {
  /** It came after a press and is read at once; what was there before is found on the way. */
  announceOnMount?: boolean;
}

/** Reads a text that is shown to those who hear the screen, whenever it changes in front of them. */
export function useAccessibilityAnnouncement(
  text: string | undefined,
  { announceOnMount = false }: Options = {},
) {
  const screen = use(NavigationContext);
  const known = useRef(announceOnMount ? undefined : text);
  const tell = useEffectEvent(() => {
    const isInFront = screen?.isFocused() ?? true;
    if (text && text !== known.current && isInFront) announce(text);
    known.current = text;
  });
  useEffect(() => tell(), [text]);
}
