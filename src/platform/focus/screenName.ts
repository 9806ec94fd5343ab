import { createContext, use, useEffect, useRef, useState } from 'react';
import type { Text } from 'react-native';

import { announce } from '#/platform/announce';

type Heading = { current: Text | null };

const Naming = createContext((_name: string, _heading: Heading) => {});

export const ScreenNameProvider = Naming.Provider;

/** Names the screen that this stands on. The result is for the text that shows the name, if one does. */
export function useScreenName(name: string | null | undefined) {
  const tell = use(Naming);
  const heading = useRef<Text>(null);
  useEffect(() => {
    if (name) tell(name, heading);
  }, [name, tell]);
  return heading;
}

/** The name of a screen, with the heading that shows it. */
export function useRegisteredScreenName(usualName?: string) {
  const [own, setOwn] = useState<{ name: string; heading: Heading }>();
  const isAwaited = useRef(false);
  const name = own?.name ?? usualName;
  useEffect(() => {
    if (!name || !isAwaited.current) return;
    isAwaited.current = false;
    announce(name);
  }, [name]);
  const [tell] = useState(() => (name: string, heading: Heading) => setOwn({ name, heading }));
  return {
    name,
    heading: own?.heading,
    tell,
    /** Reads the name out as soon as it is known. */
    awaitName: () => void (isAwaited.current = true),
  };
}
