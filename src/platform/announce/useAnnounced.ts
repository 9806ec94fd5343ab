import { useEffect, useRef } from 'react';

import { announce } from './announce';

interface Options {
  /** It came after a press and is read at once; what was there before is found on the way. */
  isNew?: boolean;
}

/** Reads a text that is shown to those who hear the screen, whenever it changes. */
export function useAnnounced(text: string | undefined, { isNew = false }: Options = {}) {
  const known = useRef(isNew ? undefined : text);
  useEffect(() => {
    if (text && text !== known.current) announce(text);
    known.current = text;
  }, [text]);
}
