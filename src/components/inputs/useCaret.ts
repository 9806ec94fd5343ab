import { useEffectEvent, useLayoutEffect, useState } from 'react';
import type { TextInputChangeEvent, TextInputInstance } from 'react-native';

import { getCaret, moveCaret } from '#/platform/caret';

interface Change {
  input: TextInputInstance;
  text: string;
  caret: number;
}

/**
 * Keeps the caret in place if the typed text is displayed differently, for example with Latin
 * digits or in groups. Otherwise, it would jump to the end.
 */
export function useCaret(value: string | undefined) {
  const [change, setChange] = useState<Change>();
  const keepCaret = useEffectEvent(({ input, text, caret }: Change) => {
    if (value !== undefined && value !== text)
      moveCaret(input, value, findCaret(text, caret, value));
  });
  useLayoutEffect(() => {
    if (change) keepCaret(change);
  }, [change]);

  return (event: TextInputChangeEvent) => {
    const caret = getCaret(event);
    const input = event.currentTarget as unknown as TextInputInstance;
    if (caret !== undefined) setChange({ input, text: event.nativeEvent.text, caret });
  };
}

/** Finds the position in the displayed text that is followed by the same characters. */
export function findCaret(text: string, caret: number, displayed: string): number {
  const rest = text.slice(caret);
  if (displayed.endsWith(rest)) return displayed.length - rest.length;
  // Spaces and slashes may have moved.
  const { length } = rest.replace(/[\s/]/g, '');
  return Math.max(0, displayed.search(new RegExp(`([^\\s/][\\s/]*){${length}}$`)));
}
