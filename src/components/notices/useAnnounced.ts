import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef } from 'react';

import { announce } from '#/platform/announce';

interface Options {
  /** It came after a press and is read at once; what was there before is found on the way. */
  isNew?: boolean;
}

/** Reads a text that is shown to those who hear the screen, whenever it changes in front of them. */
export function useAnnounced(text: string | undefined, { isNew = false }: Options = {}) {
  const screen = use(NavigationContext);
  const known = useRef(isNew ? undefined : text);
  const tell = useEffectEvent(() => {
    const isInFront = screen?.isFocused() ?? true;
    if (text && text !== known.current && isInFront) announce(text);
    known.current = text;
  });
  useEffect(() => tell(), [text]);
}
