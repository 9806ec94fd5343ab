import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef } from 'react';

import { announce } from '#/platform/announce';

interface Options {
  /** Also announces the initial text. For messages that appear after a user action. */
  announceOnMount?: boolean;
}

/** Announces a text to screen readers when it changes, unless another screen covers it. */
export function useAccessibilityAnnouncement(
  text: string | undefined,
  { announceOnMount = false }: Options = {},
) {
  const screen = use(NavigationContext);
  const previousText = useRef(announceOnMount ? undefined : text);
  const announceChange = useEffectEvent(() => {
    const isFocused = screen?.isFocused() ?? true;
    if (text && text !== previousText.current && isFocused) announce(text);
    previousText.current = text;
  });
  useEffect(() => announceChange(), [text]);
}
